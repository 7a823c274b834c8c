using System.Globalization;

namespace Brindlecourt;

/// <summary>After a clear, coins run into the bank. The dialog lies on no canvas stack, so it guards its button itself.</summary>
public sealed class PuzzleClearAddCoinToBankUI : DialogBoxBase
{
    [FromTemplate] private SceneObject _gotCoinRoot = null!;
    [FromTemplate] private Label _gotCoinAmount = null!;
    [FromTemplate] private Label _totalCoinAmount = null!;
    [FromTemplate] private Button _closeButton = null!;
    [FromTemplate] private float _duration = 1f;
    [FromTemplate] private Curve _ease = Curve.Linear;

    private bool _isClosed;

    public Action? OnClosed { get; set; }

    /// <summary>Only shows it: the deposit was saved with the clear's pay.</summary>
    public void Show(int storedBefore, int deposit)
    {
        Object.SetActive(true);
        ShowAmounts(storedBefore, deposit);
        PlayOpenAnimation(() => PlayDeposit(storedBefore, deposit));
    }

    protected override void OnCreate() => _closeButton.AddSafeClickEvent(Close);

    private void PlayDeposit(int stored, int deposit) =>
        Object.ChangeValue(0f, deposit, _duration, moved => ShowAmounts(stored + (int)MathF.Round(moved), deposit - (int)MathF.Round(moved)))
            .With(_ease)
            .OnEnd(() => _gotCoinRoot.SetActive(false));

    private void ShowAmounts(int total, int left)
    {
        _totalCoinAmount.Text = total.ToString(CultureInfo.InvariantCulture);
        _gotCoinAmount.Text = left.ToString(CultureInfo.InvariantCulture);
    }

    private void Close()
    {
        if (_isClosed)
        {
            return;
        }

        _isClosed = true;
        PlayCloseAnimation(() => OnClosed?.Invoke());
    }
}
