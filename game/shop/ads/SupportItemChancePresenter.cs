/*
 * Show lists the items that can be won and connects the view's two buttons. A film seen to its end
 * draws one of them, and declining draws none; both end in Close, which counts the offer once. A
 * film broken off leaves the window open and uncounted.
 */
namespace Brindlecourt;

/// <summary>Draws the support item that a film brings. The offer counts against its limit also when it is declined.</summary>
public sealed class SupportItemChancePresenter : VideoOfferPresenter
{
    [FromTemplate] private SupportItemChanceView _view = null!;

    private List<PuzzleSupportItemTypes> _candidateItems = [];
    private bool _flagUpdated;

    public Action<PuzzleSupportItemTypes>? OnResult { get; set; }

    protected override string Timing => "support_item_chance";

    public void Show(PuzzleSupportItemTypes excludedItems)
    {
        _candidateItems = [.. Enum.GetValues<PuzzleSupportItemTypes>().Where(item => !excludedItems.HasFlag(item))];
        _view.HideExcludedSupportItems(excludedItems);
        // OnBack, not OnDeclined, so that the close button is ignored while a film loads or plays.
        _view.OnClosed = OnBack;
        _view.OnRewardAd = PlayRewardAd;
        AnalyticsManager.Instance.SendRewardAdButtonEvent(Timing);
    }

    protected override void OnDeclined() => Close();

    protected override void OnWatched()
    {
        // At least one candidate must be left, or there is nothing to index.
        OnResult?.Invoke(_candidateItems[Chance.Range(0, _candidateItems.Count)]);
        Close();
    }

    private void Close()
    {
        RemoveFromStack();
        if (!_flagUpdated)
        {
            _flagUpdated = true;
            UserDataAccessorManager.VideoRewardDataAccessor.ViewHistoryAtSupportItemChance.AddCount(ServerTime.UnixTimeNow);
        }
    }
}
