/*
 * Copies a product into the labels and passes the two clicks on as events. It doesn't compare the
 * balance with the price; that is the presenter's task.
 */
namespace Brindlecourt;

/// <summary>The display of one item for sale: what it does, what it costs, and what the player has.</summary>
public sealed class SingleItemPurchaseView : WindowView
{
    [FromTemplate] private Label _itemName = null!;
    [FromTemplate] private Image _itemIcon = null!;
    [FromTemplate] private Label _itemCount = null!;
    [FromTemplate] private Label _price = null!;
    [FromTemplate] private Label _itemDescription = null!;
    [FromTemplate] private CountUpText _coin = null!;
    [FromTemplate] private Button _purchaseButton = null!;
    [FromTemplate] private Button _closeButton = null!;

    public event Action? PurchaseButtonClicked;

    public event Action? CloseButtonClicked;

    public void UpdateCoin(int coin) => _coin.UpdateValue(coin, animate: false);

    public void UpdateItem(ItemProductMasterInfo product)
    {
        _itemName.Text = product.Name;
        _itemIcon.Sprite = CommonSpriteProvider.Instance.GetRewardSprite(product.ItemId);
        // Without a sprite the image is switched off. It is set on each update, so an item with a
        // sprite turns it on again.
        _itemIcon.IsEnabled = _itemIcon.Sprite is not null;
        _itemCount.Text = $"{product.Count}";
        _itemDescription.Text = product.Description;
        _price.Text = $"{product.CoinPrice}";
    }

    protected override void OnCreate()
    {
        // The event is read at the click, so handlers added after OnCreate are called too, and a
        // click without any does nothing.
        _purchaseButton.AddSafeClickEvent(() => PurchaseButtonClicked?.Invoke());
        _closeButton.AddSafeClickEvent(() => CloseButtonClicked?.Invoke());
    }
}
