using System.Collections;
using System.Globalization;

namespace Brindlecourt;

/// <summary>A number that counts up, or down, to its new value.</summary>
public sealed class CountUpText : Behaviour
{
    private const float INTERVAL = 0.035f;

    [FromTemplate] private string _format = "";
    [FromTemplate] private float _countDuration = 0.75f;

    // A double: coin counts have up to nine digits, and a float holds seven.
    private double _currentValue;
    private double? _targetValue;
    private FormatType _formatType;
    private Routine? _countupRoutine;
    private Label? _label;

    private enum FormatType
    {
        Int,
        Float,
    }

    /// <summary>How the number is written, such as "{0:#,0}"; "" for the plain number.</summary>
    public string Format
    {
        get => _format;
        set => _format = value;
    }

    private Label Label => _label ??= Get<Label>()!;

    public void UpdateValue(int val, bool animate) => UpdateValue(val, FormatType.Int, animate);

    public void UpdateValue(float val, bool animate) => UpdateValue(val, FormatType.Float, animate);

    /// <param name="countDuration">In seconds; stays for later calls.</param>
    public void UpdateValue(int val, bool animate, float countDuration)
    {
        _countDuration = countDuration;
        UpdateValue(val, animate);
    }

    /// <inheritdoc cref="UpdateValue(int, bool, float)"/>
    public void UpdateValue(float val, bool animate, float countDuration)
    {
        _countDuration = countDuration;
        UpdateValue(val, animate);
    }

    /// <summary>Stays at the number that shows.</summary>
    public void StopCounting()
    {
        _countupRoutine?.Stop();
        _targetValue = null;
    }

    /// <summary>Shows something else for now. The next count begins at the last number all the same.</summary>
    public void UpdateText(string text) => Label.Text = text;

    public string FormatValue(double currentValue)
    {
        if (_formatType == FormatType.Float)
        {
            return string.Format(CultureInfo.InvariantCulture, _format.Length > 0 ? _format : "{0:0.0}", currentValue);
        }

        var whole = (int)currentValue;
        return _format.Length > 0
            ? string.Format(CultureInfo.InvariantCulture, _format, whole)
            : whole.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>A count that nobody sees is over.</summary>
    protected override void OnDisabled()
    {
        if (_targetValue is { } target)
        {
            StopCounting();
            Show(target);
        }
    }

    private void UpdateValue(double val, FormatType formatType, bool animate)
    {
        _formatType = formatType;
        StopCounting();
        if (animate && _countDuration > 0f && Object.IsActive)
        {
            _targetValue = val;
            _countupRoutine = StartRoutine(CountUp(val));
        }
        else
        {
            Show(val);
        }
    }

    private IEnumerator CountUp(double target)
    {
        var initial = _currentValue;
        for (var elapsed = 0f; elapsed < _countDuration; elapsed += INTERVAL)
        {
            Show(double.Lerp(initial, target, elapsed / _countDuration));
            yield return Wait.Seconds(INTERVAL);
        }

        _targetValue = null;
        Show(target);
    }

    private void Show(double value)
    {
        _currentValue = value;
        UpdateText(FormatValue(value));
    }
}
