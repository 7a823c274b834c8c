namespace Brindlecourt;

/// <summary>The welcome for a player who was away for days.</summary>
public sealed class ComeBackBonus : HomeAttraction
{
    private static ProfileDataAccessor Profile => UserDataAccessorManager.ProfileDataAccessor;

    public override void EnqueueWindows(HomePresenter home)
    {
        var (comeBack, now) = (UserDataAccessorManager.ComeBackBonusDataAccessor, ServerTime.UnixTimeNow);

        // Its first use overwrites an old quit time. That must not come later, or the same absence would be judged again.
        _ = AnalyticsManager.Instance;
        var isDue = comeBack.CanReceiveBonus(now);
        if (!isDue || MasterDataAccessor.ComeBackBonusMasterData.GetCurrentBonus(now) is not { } bonus || comeBack.GetItems(now) is not { } items)
        {
            Profile.QuitTimeBeforeAbsence = null;
            return;
        }

        home.Enqueue(() => SaveFileCache.SaveTogether(() =>
        {
            var dialog = RewardWithTamblinDialog.Create(
                items.ConvertAll(static item => item.ItemId), items.ConvertAll(static item => item.ItemCount), bonus.AnimationName);
            comeBack.UpdateReceivedTime();
            Profile.QuitTimeBeforeAbsence = null;
            dialog.UpdateText(StringMasterData.Get(bonus.HeaderKey), StringMasterData.Get(bonus.MessageKey));
            return home.PushCanvas(dialog);
        }));
    }
}
