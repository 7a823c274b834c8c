namespace Brindlecourt;

/// <summary>Players who paid more stars than others get the difference back when all prices become alike.</summary>
public sealed class StoryCostCompensation : HomeAttraction
{
    private static StoryProgressDataAccessor Progress => UserDataAccessorManager.StoryProgressDataAccessor;

    public override void EnqueueWindows(HomePresenter home)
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

        home.Enqueue(() => home.OpenDialogOkWithKey("UI_STORY_COST_COMPENSATION_BODY", () =>
            home.PushCanvas(RewardDialog.For(Gift.Grant(GiftReason.StoryCostCompensation, "STAR", stars, Progress.UpdateStoryCostGroupToDefault)))));
    }
}
