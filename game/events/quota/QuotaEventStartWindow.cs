namespace Brindlecourt;

/// <summary>Jamb announces a new order.</summary>
public sealed class QuotaEventStartWindow : EventStartWindowBase
{
    [FromTemplate] private QuotaEventProgressViewBase _progress = null!;

    /// <summary>Not from under the dialog that shows a present.</summary>
    protected override bool CanCloseItself => CanvasStack?.IsTopCanvas(this) == true;

    public void Show(QuotaEventMasterInfo master)
    {
        _progress.InitializeProgress(master, QuotaEventUtil.GetLadder(master), 0);
        _progress.OnClicked = reward => CanvasStack?.Push(RewardContentConfirmDialog.Create(reward.ItemIds, reward.ItemCounts));
        Announce(master.TitleKey, master.DescriptionKey, master.FinishedAt, enableCloseByTouchOutside: true);
    }
}
