using R3;

namespace Brindlecourt;

/// <summary>
/// Fills the eraser gauge, little by little, with what explosions have brought. When it is full, it empties and stands still until
/// the new eraser has landed.
/// </summary>
public sealed class PuzzleOneColorEraserGaugeObserver : Behaviour
{
    public const float GAUGE_MAX_VALUE = 100f;

    /// <summary>A gain comes in shares, which do not always add up to the last digit.</summary>
    private const float Tolerance = 0.01f;

    private readonly ReactiveProperty<float> _gaugeProperty = new(0f);
    private float _gaugeIncreaseValue;

    public event Action? BecameMaxGauge;

    /// <summary>The value to show.</summary>
    public Observable<float> GaugeObservable => _gaugeProperty;

    /// <summary>Whether there is more to fill in.</summary>
    public bool IsIncrease => _gaugeIncreaseValue > 0f;

    /// <summary>False from the moment in which the gauge is full until <see cref="UpdateResume"/>.</summary>
    public bool IsUpdate { get; private set; } = true;

    public void Increase(float gaugeIncreaseValue) => _gaugeIncreaseValue += gaugeIncreaseValue;

    public void UpdateResume() => IsUpdate = true;

    protected override void OnUpdate()
    {
        if (!IsIncrease || !IsUpdate)
        {
            return;
        }

        var step = Math.Min(PuzzleAdjustValue.Instance.OneColorEraserGaugeSpeed * Time.Delta, _gaugeIncreaseValue);
        step = Math.Min(step, GAUGE_MAX_VALUE - _gaugeProperty.Value);
        _gaugeIncreaseValue -= step;
        _gaugeProperty.Value += step;
        if (_gaugeProperty.Value >= GAUGE_MAX_VALUE - Tolerance)
        {
            IsUpdate = false;
            _gaugeProperty.Value = 0f;
            BecameMaxGauge?.Invoke();
        }
    }
}
