namespace Brindlecourt;

/// <summary>Tells bought coins from those that are a present.</summary>
public abstract class CurrencyBreakdownDialogBase : DialogBoxBase
{
    [FromTemplate] private Label _paidCurrency = null!;
    [FromTemplate] private Label _freeCurrency = null!;
    [FromTemplate] private Button _closeButton = null!;
    [FromTemplate] private TouchBlocker _blocker = null!;

    public override void OnBack() => RemoveFromStack();

    protected override void OnCreate()
    {
        _closeButton.AddSafeClickEvent(OnBack);
        _blocker.OnClicked = OnBack;
    }

    protected void ShowCoins(int paid, int free)
    {
        _paidCurrency.Text = LocalizedText.NumberWithThousandSeparator(paid);
        _freeCurrency.Text = LocalizedText.NumberWithThousandSeparator(free);
    }
}
