namespace Brindlecourt;

/// <summary>Shows the ladder, and what is in a present that the player taps.</summary>
public sealed class QuotaEventPresenter : WindowPresenter
{
    [FromTemplate] private QuotaEventView _view = null!;

    protected override void OnCreate() => _view.OnClosed = OnBack;

    public void Show(QuotaEventMasterInfo eventMaster)
    {
        _view.UpdateEvent(eventMaster);
        _view.Progress.InitializeProgress(
            eventMaster, QuotaEventUtil.GetLadder(eventMaster), UserDataAccessorManager.QuotaEventDataAccessor.CurrentScore);
        _view.Progress.OnClicked = reward => PushCanvas(RewardContentConfirmDialog.Create(reward.ItemIds, reward.ItemCounts));
    }

    public override void OnBack() => RemoveFromStack();
}
