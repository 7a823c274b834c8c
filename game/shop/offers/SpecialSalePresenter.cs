/*
 * Show looks up the running sale and its product, fills the view and starts the countdown; without
 * either of them it closes the window. Purchase checks again that the sale is open, asks about an
 * icon the player already has, and only then hands the product to the store.
 */
namespace Brindlecourt;

/// <summary>Offers the special sale that runs now. Which one is being bought is saved before the store is asked.</summary>
public sealed class SpecialSalePresenter : OfferPresenter
{
    [FromTemplate] private SpecialSaleView _view = null!;

    private SpecialSaleMasterInfo _currentSaleInfo = null!;
    private IapMasterInfo? _product;

    protected override Seller Priority => Seller.SpecialSale;

    private static SpecialSaleDataAccessor SpecialSale => UserDataAccessorManager.SpecialSaleDataAccessor;

    public override void Show()
    {
        var sale = MasterDataAccessor.SpecialSaleMasterData.GetCurrentSale(ServerTime.UnixTimeNow);
        _product = MasterDataAccessor.IapMasterData.GetInfo(sale?.IapId);
        if (sale is null || _product is null)
        {
            OnBack();
            return;
        }

        _currentSaleInfo = sale;
        _view.UpdateSale(sale);
        // Null differs from every text, so the first call always writes, even an empty one. Later
        // calls write only when the text has changed.
        string? shown = null;
        CountDown(sale.FinishedAt, remainSec =>
        {
            var time = remainSec < 1 ? "" : StringMasterData.FormatRemainTime(remainSec);
            if (time != shown)
            {
                shown = time;
                _view.UpdateRemainTime(time == "" ? "" : StringMasterData.Format("UI_SPECIAL_SALE_REMAIN_TIME", time));
            }
        });
        // Stands in until FetchPrice calls back, so it has to be set first.
        _view.UpdatePrice(StringMasterData.Get("UI_IAP_GET_PRICE"));
        FetchPrice(_product, price => _view.UpdatePrice(StringMasterData.Get(sale.BargainMessageKey) + price));
    }

    protected override void Purchase()
    {
        // The age question came before this, and the sale may have ended meanwhile. IsOpening is
        // also false once it is bought.
        if (_product is not { } product || !SpecialSale.IsOpening(ServerTime.UnixTimeNow))
        {
            return;
        }

        var profile = UserDataAccessorManager.ProfileDataAccessor;
        if (SpecialSaleDataAccessor.GetSaleItems(_currentSaleInfo).Exists(item => profile.HasProfileIcon(item.ItemId)))
        {
            OpenDialogOkCancelWithKey("UI_SPECIAL_SALE_DIALOG_DUPLICATE_ICON", WhileOpen(Begin), onCancel: null).IgnoreEnter();
        }
        else
        {
            Begin();
        }

        void Begin()
        {
            // FindPurchasedSale looks for this id first, which settles the matter when several
            // sales have sold the same product.
            SpecialSale.UpdateCurrentPurchasingId(_currentSaleInfo.SaleId);
            StartPurchase(product);
        }
    }
}
