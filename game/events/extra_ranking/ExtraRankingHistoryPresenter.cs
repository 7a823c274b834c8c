namespace Brindlecourt;

/// <summary>Shows the final list of a past extra ranking. It stores nothing and pays nothing.</summary>
public sealed class ExtraRankingHistoryPresenter : RankingListPresenter
{
    [FromTemplate] private ExtraRankingHistoryView _view = null!;
    [FromTemplate] private ListView _list = null!;

    protected override void OnCreate() => _view.OnClosed = OnBack;

    public void Show(ExtraRankingMasterInfo eventMaster)
    {
        var count = MasterDataAccessor.ConstMasterData.GetConstInt("extra_ranking_history_list_count", 0);
        Fetch<ApiSchema.GetExtraRanking.Response>(
            Api.ApiType.GetExtraRanking,
            new() { ["event_id"] = eventMaster.EventId, ["ranking_count"] = count },
            response => ShowList(eventMaster, response));
    }

    private void ShowList(ExtraRankingMasterInfo eventMaster, ApiSchema.GetExtraRanking.Response response)
    {
        var rows = ExtraRankingEventCellData.CreateFromApiResponse(ServerTime.UnixTimeNow, response, SelfUserId, ExtraRankingEventCellData.MaxViewOrder)
            .ConvertAll(static row => row with { IsGoldFrameActivated = row.GoldFrameFinishedAt > 0 });
        var goalIcon = CommonSpriteProvider.Instance.GetExtraRankingEventGoalIcon(eventMaster.GoalType);
        _list.RowShown += (row, index) => row.Get<RankingCell>()!.UpdateCell(rows[index], goalIcon);
        _list.Reset(rows.Count);
    }
}
