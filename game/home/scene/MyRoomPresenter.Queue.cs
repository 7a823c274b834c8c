namespace Brindlecourt;

// The windows that greet a player who is logged in, one after another.
public sealed partial class MyRoomPresenter
{
    /// <summary>In the order in which they open. Filling the queue opens nothing.</summary>
    private void EnqueueWindows()
    {
        EnqueueLoginBonusWindowsIfNeeded();
        EnqueueNoticeWindows();
        EnqueueStoryCostCompensationWindow();
        EnqueueComeBackBonusWindow();

        EnqueueBalloonEventWindowIfNeeded();

        EnqueueSeasonEventWindowIfNeeded();

        InitBankView();
        InitSaleView();
        InitSpecialSaleView();

        EnqueueQuotaEventWindow();

        EnqueueRankingEventRelatedWindows();
        EnqueueExtraRankingRelatedWindows();
    }

    /// <param name="entry">Opens its window when its turn has come; it answers none to let the next one run.</param>
    private void Enqueue(WindowOpenCallHandler.WindowOpenCall entry) => _windowOpenCallHandler.Enqueue(entry, withDequeue: false);

    /// <summary>Whoever paid more stars than the others gets the difference back when all prices become alike.</summary>
    private void EnqueueStoryCostCompensationWindow()
    {
        var defaultGroup = MasterDataAccessor.ConstMasterData.GetConstInt("story_cost_group_default", 0);
        var resetAt = MasterDataAccessor.ConstMasterData.GetConstInt("story_cost_group_reset_unixtime", 0);
        if (Progress.StoryCostGroup == defaultGroup || resetAt < 0 || ServerTime.UnixTimeNow < resetAt)
        {
            return;
        }

        var stars = Progress.CalcStoryCostCompensation(defaultGroup);
        if (stars <= 0)
        {
            Progress.UpdateStoryCostGroupToDefault();
            return;
        }

        Enqueue(() => OpenDialogOkWithKey("UI_STORY_COST_COMPENSATION_BODY", () => SaveFileCache.SaveTogether(() =>
        {
            PushCanvas(RewardDialog.Create("STAR", stars));
            Progress.UpdateStoryCostGroupToDefault();
        })));
    }
}
