namespace Brindlecourt;

/// <summary>The sale, to the player Market Day: each player has terms of their own, and can buy once in each.</summary>
public sealed class SaleDataAccessor() : ScheduledDataAccessorBase(
    UserDataKey.SALE_CURRENT_TERM_ID,
    UserDataKey.SALE_SCHEDULED_END_TIME,
    UserDataKey.SALE_SCHEDULED_REOPEN_TIME,
    UserDataKey.SALE_LAST_PURCHASED_TERM_ID,
    UserDataKey.SALE_STATE)
{
    private readonly UserDataObject<string> _lastDailyNotiDate = new(UserDataKey.SALE_LAST_DAILY_NOTI_DATE, "");

    protected override int OpenStage => Consts.GetConstInt("open_sale_stage", 0);

    protected override int OpenTermSeconds => GetSecondsFromHours(Consts.GetConstInt("sale_open_term_hours", 0));

    protected override int WaitTermSeconds => GetSecondsFromDays(Consts.GetConstInt("sale_reopen_wait_days", 0));

    private static ConstMasterData Consts => MasterDataAccessor.ConstMasterData;

    public bool CanPurchase() => GetCurrentState() == ScheduleState.Opening;

    /// <summary>While a term is open, its window comes by itself once a day.</summary>
    public bool CanShowDailyNoti() =>
        UserDataAccessorManager.ProfileDataAccessor.IsEnableToShowShop
        && CanPurchase()
        && _lastDailyNotiDate.Value != ServerTime.GetTodayTimestamp();

    public void UpdateDailyNotiDate() => _lastDailyNotiDate.Update(ServerTime.GetTodayTimestamp());

    public void OnPurchaseFinished()
    {
        UpdateLastTriggered();
        UpdateCurrentState();
    }
}
