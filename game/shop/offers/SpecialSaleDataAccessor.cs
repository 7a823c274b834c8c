using R3;

namespace Brindlecourt;

/// <summary>The special sale, to the player Attic Finds: on the same days for everybody, and each can be bought once.</summary>
public sealed class SpecialSaleDataAccessor
{
    private readonly UserDataObject<string> _lastPurchasedId = new(UserDataKey.SPECIAL_SALE_PURCHASED_ID, "");
    private readonly UserDataObject<string> _currentPurchasingId = new(UserDataKey.SPECIAL_SALE_CURRENT_PURCHASING_ID, "");
    private readonly UserDataObject<string> _lastDailyNotiDate = new(UserDataKey.SPECIAL_SALE_LAST_DAILY_NOTI_DATE, "");

    public Observable<string> LastPurchasedIdObservable => _lastPurchasedId.Observable;

    /// <summary>The sale whose purchase was begun and not yet granted; "" for none.</summary>
    public string CurrentPurchaseId => _currentPurchasingId.Value;

    /// <summary>Of the sale that runs now, whether or not this player can buy it.</summary>
    public int FinishedAt => Sales.GetCurrentSale(ServerTime.UnixTimeNow)?.FinishedAt ?? 0;

    private static SpecialSaleMasterData Sales => MasterDataAccessor.SpecialSaleMasterData;

    /// <summary>The featured item, then the others.</summary>
    public static List<SpecialSaleItemMasterInfo> GetSaleItems(SpecialSaleMasterInfo sale) =>
        [.. sale.OtherItems.Prepend(sale.FeaturedItem)
            .Select(MasterDataAccessor.SpecialSaleItemMasterData.GetInfo)
            .OfType<SpecialSaleItemMasterInfo>()];

    public bool IsOpening(int unixTime) => FindOpenSale(unixTime) is not null;

    public int GetRemainSec(int unixTime) => FindOpenSale(unixTime)?.FinishedAt - unixTime ?? 0;

    public int GetSaleButtonId(int unixTime) => FindOpenSale(unixTime)?.ButtonImageId ?? 0;

    public string GetSaleButtonText(int unixTime) =>
        StringMasterData.Get(FindOpenSale(unixTime)?.ButtonTextKey ?? "UI_MYROOM_SPECIAL_SALE");

    /// <summary>While a sale is open, its window comes by itself once a day.</summary>
    public bool CanShowDailyNoti() => IsOpening(ServerTime.UnixTimeNow) && _lastDailyNotiDate.Value != ServerTime.GetTodayTimestamp();

    public void UpdateDailyNotiDate() => _lastDailyNotiDate.Update(ServerTime.GetTodayTimestamp());

    public void UpdateCurrentPurchasingId(string saleId) => _currentPurchasingId.Update(saleId);

    /// <summary>
    /// The sale that a paid order belongs to. A restored save may have lost the noted id, and a later sale may have overwritten
    /// it; then it is the latest one that sold this product.
    /// </summary>
    public SpecialSaleMasterInfo FindPurchasedSale(string iapId)
    {
        var selling = Sales.InfoList.Where(sale => sale.IapId == iapId).ToList();
        return selling.Find(sale => sale.SaleId == CurrentPurchaseId)
            ?? selling.Where(static sale => sale.StartedAt <= ServerTime.UnixTimeNow).MaxBy(static sale => sale.StartedAt)
            ?? selling[0];
    }

    public void OnPurchaseFinished(SpecialSaleMasterInfo sale)
    {
        _lastPurchasedId.Update(sale.SaleId);

        // Another sale's order may still be open.
        if (CurrentPurchaseId == sale.SaleId)
        {
            _currentPurchasingId.Update("");
        }
    }

    private SpecialSaleMasterInfo? FindOpenSale(int unixTime) =>
        UserDataAccessorManager.ProfileDataAccessor.IsEnableToShowShop
        && UserDataAccessorManager.PuzzleDataAccessor.IsCleared(MasterDataAccessor.ConstMasterData.GetConstInt("open_special_sale_stage", 0))
        && Sales.GetCurrentSale(unixTime) is { } sale
        && sale.SaleId != _lastPurchasedId.Value ? sale : null;
}
