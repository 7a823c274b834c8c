/*
 * Show picks the sale and fills the view, and a click then leads through PurchaseWithConfirm and
 * the age question to Purchase. The term is tested on both sides of that question, because it can
 * end while the question is open.
 */
namespace Brindlecourt;

/// <summary>Offers the product of the sale that the table names for today, while the player's term is open.</summary>
public sealed class SalePresenter : OfferPresenter
{
    [FromTemplate] private SaleView _view = null!;

    private IapMasterInfo? _product;

    protected override Seller Priority => Seller.Sale;

    /// <summary>
    /// Works from the clock and not from the saved state alone: false once EndedAt is reached or
    /// this term's purchase is noted.
    /// </summary>
    private static bool CanPurchase => UserDataAccessorManager.SaleDataAccessor.CanPurchase();

    public override void Show()
    {
        var sales = MasterDataAccessor.SaleMasterData;
        // When no sale covers this moment, the one whose id is in sale_default_id stands in.
        var sale = sales.GetCurrentSale(ServerTime.UnixTimeNow)
            ?? sales.GetInfo($"{MasterDataAccessor.ConstMasterData.GetConstInt("sale_default_id", 0)}");
        _product = MasterDataAccessor.IapMasterData.GetInfo(sale?.IapId);
        if (sale is null || _product is null)
        {
            return;
        }

        _view.UpdateTitle(StringMasterData.Get(sale.NameKey));
        _view.UpdateBadge(StringMasterData.Get(sale.BadgeCommentKey));
        _view.UpdateProduct(_product);
        FetchPrice(_product, _view.UpdatePrice);
    }

    protected override void PurchaseWithConfirm()
    {
        if (CanPurchase)
        {
            base.PurchaseWithConfirm();
        }
    }

    protected override void Purchase()
    {
        if (CanPurchase && _product is not null)
        {
            StartPurchase(_product);
        }
    }
}
