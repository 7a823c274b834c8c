/*
 * Show fills the view and hooks its two buttons, and the play button starts the inherited film
 * flow. That flow reports back through the overrides, each of which ends by taking the window off
 * the stack, but only OnWatched pays first.
 */
namespace Brindlecourt;

/// <summary>Pays the timed offer, and begins the wait for the next one.</summary>
public sealed class VideoRewardPresenter : VideoOfferPresenter
{
    [FromTemplate] private VideoRewardView _view = null!;

    private VideoRewardMasterInfo _master = null!;

    protected override string Timing => "old_ad";

    public void Show(VideoRewardMasterInfo? master)
    {
        if (master is null)
        {
            RemoveFromStack();
            return;
        }

        _master = master;
        _view.UpdateItem(master);
        _view.OnClosed = OnBack;
        _view.OnPlayVideo = PlayRewardAd;
    }

    protected override void OnDeclined() => RemoveFromStack();

    protected override void OnWatched()
    {
        // The clock is read inside the callback, so the wait counts from the grant and not from
        // the moment the window opened.
        var receipt = Gift.Grant(GiftReason.VideoAd, _master.ItemId, _master.ItemCount,
            () => UserDataAccessorManager.VideoRewardDataAccessor.FinishVideoReward(ServerTime.UnixTimeNow));
        PushCanvas(RewardDialog.For(receipt)).OnAfterCloseAnimation = RemoveFromStack;
    }

    protected override void OnClosedEarly() => RemoveFromStack();
}
