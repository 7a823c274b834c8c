namespace Brindlecourt;

/// <summary>A basket of coins and items.</summary>
public sealed class ShopDefaultCell : ShopProductCell
{
    [FromTemplate] private Label _title = null!;
    [FromTemplate] private ShopItemCount[] _items = [];
    [FromTemplate] private SceneObject _badge = null!;
    [FromTemplate] private Label _badgeText = null!;

    public override ShopProductCell OnInitializeCell(ShopMasterInfo shopMaster, IapMasterInfo iapMaster, ShopEvent shopEvent)
    {
        _title.Text = StringMasterData.Get(iapMaster.TitleKey);
        ShopItemCount.Fill(_items, SaleView.SubItemProduct.Of(iapMaster));
        _badgeText.Text = StringMasterData.Get(shopMaster.BadgeTextKey);
        _badge.SetActive(_badgeText.Text.Length > 0);
        return base.OnInitializeCell(shopMaster, iapMaster, shopEvent);
    }
}
