namespace Brindlecourt;

/// <summary>The two kinds of coins in the player's wallet.</summary>
public sealed class CurrencyBreakdownDialog : CurrencyBreakdownDialogBase
{
    public void Show()
    {
        var wallet = UserDataAccessorManager.CurrencyDataAccessor;
        ShowCoins(wallet.PaidCoin, wallet.FreeCoin);
    }
}
