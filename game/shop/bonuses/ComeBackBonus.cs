/*
 * Decides on entry whether a welcome is due, and if so queues a dialog that pays when the queue
 * reaches it. When none is due, or its data is missing, the absence is forgotten at once;
 * otherwise that waits for the grant.
 */
namespace Brindlecourt;

/// <summary>The welcome for a player who was away for days.</summary>
public sealed class ComeBackBonus : HomeAttraction
{
    public override void EnqueueWindows(HomePresenter home)
    {
        var (comeBack, now) = (UserDataAccessorManager.ComeBackBonusDataAccessor, ServerTime.UnixTimeNow);
        var isDue = comeBack.CanReceiveBonus(now);
        if (!isDue || MasterDataAccessor.ComeBackBonusMasterData.GetCurrentBonus(now) is not { } bonus || comeBack.GetItems(now) is not { } items)
        {
            PlayTimeRecorder.Instance.ForgetAbsence();
            return;
        }

        // The items and texts were chosen with the earlier clock reading, so a long queue before
        // this step cannot change them.
        home.Enqueue(() =>
        {
            var receipt = Gift.Grant(
                GiftReason.ComeBackBonus, items.ConvertAll(static item => item.ItemId), items.ConvertAll(static item => item.ItemCount), () =>
                {
                    comeBack.UpdateReceivedTime();
                    PlayTimeRecorder.Instance.ForgetAbsence();
                });
            var dialog = RewardWithTamblinDialog.For(receipt, bonus.AnimationName);
            dialog.UpdateText(StringMasterData.Get(bonus.HeaderKey), StringMasterData.Get(bonus.MessageKey));
            return home.PushCanvas(dialog);
        });
    }
}
