namespace Brindlecourt;

/// <summary>The two kinds of coins in one product.</summary>
public sealed class ShopItemCurrencyBreakdownDialog : CurrencyBreakdownDialogBase
{
    public void Show(IapMasterInfo iapMaster) => ShowCoins(iapMaster.PaidCoin, iapMaster.FreeCoin);
}
