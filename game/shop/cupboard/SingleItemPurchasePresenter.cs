/*
 * Sells the item that Show has looked up, for coins from the wallet. OnCreate joins the view's
 * events to the purchase and to closing, and follows the coin balance until OnDestroyed ends the
 * subscription. A purchase either opens the shop and leaves this window on the stack for another
 * try, or grants the item, reports it and closes.
 */
using R3;

namespace Brindlecourt;

/// <summary>Takes the coins and gives the item. With too few coins the shop opens over it.</summary>
public sealed class SingleItemPurchasePresenter : WindowPresenter
{
    [FromTemplate] private SingleItemPurchaseView _view = null!;

    private ItemProductMasterInfo? _currentItemProduct;
    private IDisposable? _coinSubscription;

    private static CurrencyDataAccessor Wallet => UserDataAccessorManager.CurrencyDataAccessor;

    public void Show(string itemKey)
    {
        _currentItemProduct = MasterDataAccessor.ItemProductMasterData.GetInfo(itemKey);
        if (_currentItemProduct is not null)
        {
            _view.UpdateItem(_currentItemProduct);
        }
    }

    public override void OnBack() => RemoveFromStack();

    protected override void OnCreate()
    {
        _view.PurchaseButtonClicked += PurchaseItemWithCoin;
        _view.CloseButtonClicked += OnBack;
        _coinSubscription = Wallet.ChargesCoinObservable.Subscribe(_view.UpdateCoin);
    }

    protected override void OnDestroyed() => _coinSubscription?.Dispose();

    private void PurchaseItemWithCoin()
    {
        // A key that the master data doesn't know leaves no product, and then the click does
        // nothing.
        if (_currentItemProduct is not { } product || CanvasStack is null)
        {
            return;
        }

        if (!Wallet.CanConsume(CurrencyType.ChargesCoin, product.CoinPrice))
        {
            PushCanvasTemplate<ShopWindow>(ShopWindow.TemplatePath).Show();
            return;
        }

        // The payment goes into Gift.Grant as a callback, so that granting and paying are one
        // call.
        PushCanvas(RewardDialog.For(Gift.Grant(
            GiftReason.ItemBought, product.ItemId, product.Count, () => Wallet.Consume(CurrencyType.ChargesCoin, product.CoinPrice))));
        AnalyticsManager.Instance.SendResourceEvent(
            product.ItemId, product.Count, "COIN", product.CoinPrice, AnalyticsManager.RESOURCE_EVENT_TIMING_SINGLE_PURCHASE);
        OnBack();
    }
}
