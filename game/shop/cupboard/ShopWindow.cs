namespace Brindlecourt;

/// <summary>The shop, to the player Tamblin's Cupboard: coins and baskets for money, and the way to the offers.</summary>
public sealed class ShopWindow : BaseWindow<ShopPresenter, ShopView>
{
    public const string TemplatePath = "Prefab/Common/Shop";

    public void Show() => Presenter.Show();
}
