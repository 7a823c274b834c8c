/*
 * Shows a product's title and price and hands the player's answer to one of two callbacks. Both
 * ways out go through Close, which heeds only the first and calls back after the closing
 * animation.
 */
namespace Brindlecourt;

/// <summary>The <see cref="Store"/>'s question: this product at this price, and no real money. It is answered once.</summary>
public sealed class StoreSheet : SystemOverlay
{
    [FromTemplate] private Label _product = null!;
    [FromTemplate] private Label _price = null!;
    [FromTemplate] private Button _buyButton = null!;
    [FromTemplate] private Button _cancelButton = null!;

    private Action _onCancel = null!;

    public static StoreSheet Open() => Make<StoreSheet>("Prefab/Platform/StoreSheet");

    public void Show(StoreProduct product, Action onBuy, Action onCancel)
    {
        _product.Text = StringMasterData.Get(product.TitleKey);
        _price.Text = product.LocalizedPriceString;
        // The back key can call OnBack from the frame after Open, so Show must follow at once.
        _onCancel = onCancel;
        _buyButton.AddSafeClickEvent(() => Close(onBuy));
        _cancelButton.AddSafeClickEvent(OnBack);
        InputGuard.Cover(Object, InputGuard.DoubleClickSeconds);
    }

    protected override void OnBack() => Close(_onCancel);
}
