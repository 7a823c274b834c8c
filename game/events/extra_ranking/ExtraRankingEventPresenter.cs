namespace Brindlecourt;

/// <summary>Fetches and shows the best of an extra ranking. A list that was fetched after the end pays when it is first closed.</summary>
public sealed class ExtraRankingEventPresenter : RankingListPresenter
{
    private const int MAX_RANKING_LIST_COUNT = 500;

    [FromTemplate] private ExtraRankingEventView _view = null!;
    [FromTemplate] private RankingEventSelfCell _selfCell = null!;
    [FromTemplate] private ListView _list = null!;

    private List<ExtraRankingEventCellData> _rankingList = [];
    private ExtraRankingMasterInfo _rankingMaster = null!;

    private static ExtraRankingDataAccessor Ranking => UserDataAccessorManager.ExtraRankingDataAccessor;

    protected override void OnCreate()
    {
        _view.OnClosed = OnBack;
        _view.OnInfoClicked = OnOpenInfoWindow;
        _view.OnHistoryClicked = OnOpenHistory;
        _list.RowShown += (row, index) => OnUpdateCell(row.Get<RankingCell>()!, _rankingList[index]);
    }

    public void Show(ExtraRankingMasterInfo eventMaster)
    {
        _rankingMaster = eventMaster;
        _view.UpdateEvent(eventMaster.TitleKey, eventMaster.FinishedAt);
        var count = Math.Min(MAX_RANKING_LIST_COUNT, MasterDataAccessor.ConstMasterData.GetConstInt("extra_ranking_max_list_count", 0));
        Fetch<ApiSchema.GetExtraRanking.Response>(
            Api.ApiType.GetExtraRanking, new() { ["event_id"] = eventMaster.EventId, ["ranking_count"] = count }, ShowList);
    }

    private void OnOpenInfoWindow() =>
        PushCanvasTemplate<ExtraRankingEventStartWindow>(ExtraRankingEventStartWindow.TemplatePath).Show(_rankingMaster);

    private void OnOpenHistory() => PushCanvasTemplate<ExtraRankingWinnerWindow>(ExtraRankingWinnerWindow.TemplatePath).Show();

    private void ShowList(ApiSchema.GetExtraRanking.Response response)
    {
        var now = ServerTime.UnixTimeNow;
        _rankingList = ExtraRankingEventCellData.CreateFromApiResponse(now, response, SelfUserId, ExtraRankingEventCellData.MaxViewOrder);
        _list.Reset(_rankingList.Count);

        var selfIndex = _rankingList.FindIndex(static data => data.IsSelfData);
        var self = _rankingList.ElementAtOrDefault(selfIndex);
        Ranking.UpdateRank(self?.Order ?? Ranking.CurrentRank);
        _selfCell.Follow(_list, selfIndex);
        OnUpdateCell(_selfCell.Get<RankingCell>()!, RankingEventCellData.CreateForSelf(self?.Order ?? 0, self?.Score ?? Ranking.CurrentScore));
        PayAtCloseIfFinished(_rankingMaster.FinishedAt, () => OpenRankingRewardWindowIfNeeded(self?.Order ?? int.MaxValue));
    }

    private void OnUpdateCell(RankingCell cell, RankingEventCellData data)
    {
        cell.UpdateCell(data, CommonSpriteProvider.Instance.GetExtraRankingEventGoalIcon(_rankingMaster.GoalType));
        if (FindReward(data.Order) is { } reward)
        {
            cell.ShowReward(reward.IconType, () => OpenRewardConfirmDialog(reward.ItemIds, reward.ItemCounts));
        }
    }

    private ExtraRankingRewardMasterInfo? FindReward(int order) =>
        MasterDataAccessor.ExtraRankingRewardMasterData.GetReward(_rankingMaster.RewardGroupId, order);

    private bool OpenRankingRewardWindowIfNeeded(int order)
    {
        // After a join that failed, the player sees the list but has taken no part.
        var hasJoined = Ranking.CurrentEventKey == _rankingMaster.EventKey;
        Ranking.Reset();
        if (!hasJoined || Ranking.IsReceivedRankingReward(_rankingMaster.EventKey))
        {
            return false;
        }

        var reward = FindReward(order);
        if (reward is not null)
        {
            PushCanvas(RewardDialog.For(Gift.Grant(GiftReason.ExtraRankingReward, reward.ItemIds, reward.ItemCounts)));
        }

        AnalyticsManager.Instance.SendExtraRankingEvent(_rankingMaster.EventKey, order, Ranking.JoinCount);
        Ranking.ReceiveRankingReward(_rankingMaster.EventKey);
        return reward is not null;
    }
}
