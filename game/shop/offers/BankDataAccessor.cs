namespace Brindlecourt;

/// <summary>
/// The coin bank, to the player the Biscuit Tin: during a term every cleared stage puts coins in, and one purchase takes them out.
/// </summary>
public sealed class BankDataAccessor() : ScheduledDataAccessorBase(
    UserDataKey.BANK_CURRENT_TERM_ID,
    UserDataKey.BANK_SCHEDULED_END_TIME,
    UserDataKey.BANK_SCHEDULED_REOPEN_TIME,
    UserDataKey.BANK_LAST_RECEIVED_TERM_ID,
    UserDataKey.BANK_STATE)
{
    private readonly UserDataObject<int> _coinStoredAmount = new(UserDataKey.BANK_STORED_COIN_AMOUNT, 0);
    private readonly UserDataObject<int> _coinPurchasedAmount = new(UserDataKey.BANK_PURCHASED_COIN_AMOUNT, 0);
    private readonly UserDataObject<bool> _shownMaxNotification = new(UserDataKey.BANK_MAX_NOTI_SHOWN, false);

    public static int MaxAmount => GetConst("bank_max_amount");

    /// <summary>With fewer coins in it, the bank is not for sale.</summary>
    public static int MinReceivable => GetConst("bank_min_receivable");

    public int StoredAmount => _coinStoredAmount.Value;

    /// <summary>What was in the bank when its purchase began.</summary>
    public int PurchasedAmount => _coinPurchasedAmount.Value;

    /// <summary>What a paid order brings. A save restored while it was open has no amount noted, and still gets its money's worth.</summary>
    public int AmountToPay => PurchasedAmount > 0 ? PurchasedAmount : Math.Max(StoredAmount, MinReceivable);

    public bool ShownMaxNoti => _shownMaxNotification.Value;

    protected override int OpenStage => GetConst("open_bank_stage");

    protected override int OpenTermSeconds => GetSecondsFromDays(GetConst("bank_open_term_days"));

    protected override int WaitTermSeconds => GetSecondsFromDays(GetConst("bank_reopen_wait_days"));

    public static (int Paid, int Free) CalcPurchasedCurrencyBreakdown(IapMasterInfo iapMaster, int purchasedAmount)
    {
        var paid = Math.Min(purchasedAmount, iapMaster.PaidCoin);
        return (paid, purchasedAmount - paid);
    }

    public override void OpenNextTerm() => SaveFileCache.SaveTogether(() =>
    {
        // Emptied first: views that follow the state read the amount when it changes.
        _coinStoredAmount.Update(0);
        _shownMaxNotification.Update(false);
        base.OpenNextTerm();
    });

    /// <summary>Also when newer tables have lowered the cap below what is stored.</summary>
    public bool IsFull() => StoredAmount >= MaxAmount;

    public bool CanPurchaseCoin() => StoredAmount >= MinReceivable;

    /// <summary>A term that ends during a stage still takes that stage's coins.</summary>
    public bool CanAddBankInPuzzleScene() => StoredState == ScheduleState.Opening && !IsFull();

    public int GetMultipliedCoinAmount(int puzzleBonus) => puzzleBonus * GetConst("bank_add_rate");

    /// <summary>As many of these coins as there is room for.</summary>
    public int CalcClampedGetCoin(int getCoin) => Math.Min(getCoin, MaxAmount - StoredAmount);

    public void AddCoinToBank(int coin) => _coinStoredAmount.Update(GetValidAmount(StoredAmount + Math.Max(coin, 0)));

    public int GetValidAmount(int source) => Math.Clamp(source, 0, MaxAmount);

    public bool CanShowMaxNotification() => GetCurrentState() == ScheduleState.Opening && IsFull() && !ShownMaxNoti;

    public void UpdateShownMaxNotification() => _shownMaxNotification.Update(true);

    public void PreProcessForPurchasing() => _coinPurchasedAmount.Update(StoredAmount);

    /// <summary>Pays whatever is stored: a new term may have emptied the bank while the order was open.</summary>
    public Receipt AddCoinToPlayer(IapMasterInfo iapMaster)
    {
        var (paid, free) = CalcPurchasedCurrencyBreakdown(iapMaster, AmountToPay);
        return Gift.Grant(GiftReason.Purchase, ["COIN", "PAID_COIN"], [free, paid], PostProcessForPurchasing);
    }

    /// <summary>The wait for the next term runs from now.</summary>
    public void PostProcessForPurchasing()
    {
        _coinPurchasedAmount.Update(0);
        _coinStoredAmount.Update(0);
        UpdateLastTriggered();
        UpdateReopenTime(ServerTime.UnixTimeNow);
        UpdateCurrentState();
    }

    private static int GetConst(string key) => MasterDataAccessor.ConstMasterData.GetConstInt(key, 0);
}
