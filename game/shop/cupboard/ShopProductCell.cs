/*
 * Fills a product cell from the master data and passes its clicks on to the shop's events; the
 * price is a placeholder until UpdatePriceText brings the real one.
 */
namespace Brindlecourt;

/// <summary>A cell that sells one product: its picture, its coins and its price.</summary>
public abstract class ShopProductCell : ShopCell
{
    [FromTemplate] private Label _coin = null!;
    [FromTemplate] private Label _price = null!;
    [FromTemplate] private Image _icon = null!;
    [FromTemplate] private Button _buyButton = null!;
    [FromTemplate] private Button? _detailButton;

    public virtual ShopProductCell OnInitializeCell(ShopMasterInfo shopMaster, IapMasterInfo iapMaster, ShopEvent shopEvent)
    {
        _coin.Text = $"{iapMaster.TotalCoin}";
        _price.Text = StringMasterData.Get("UI_PURCHASE_FETCHING_PRICE");
        _icon.Sprite = ProductPicture.Of(iapMaster);
        _buyButton.AddSafeClickEvent(() => shopEvent.OnBuyItem(shopMaster, iapMaster));
        // The detail button is optional: a template without one gets no handler, while the buy
        // button has to be there.
        _detailButton?.AddSafeClickEvent(() => shopEvent.OnItemDetail(shopMaster, iapMaster));
        return this;
    }

    public void UpdatePriceText(string text) => _price.Text = text;
}
