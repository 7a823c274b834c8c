namespace Brindlecourt;

/// <summary>Fetches each list of winners when it is shown and has no rows yet. A gold frame that a winner wore is worn for good.</summary>
public sealed class ExtraRankingWinnerPresenter : RankingListPresenter
{
    private const int MAX_FETCH_WINNER_SIZE = 21;
    private const int MAX_FETCH_WIN_COUNT_SIZE = 150;

    [FromTemplate] private ExtraRankingWinnerView _view = null!;
    [FromTemplate] private ListView _winnerScroller = null!;
    [FromTemplate] private ListView _winCountScroller = null!;
    [FromTemplate] private Sprite _winIcon = null!;

    private List<ExtraRankingWinnerCellData> _winners = [];
    private List<RankingEventCellData> _winCounts = [];

    protected override void OnCreate()
    {
        _view.OnClosed = OnBack;
        _winnerScroller.RowShown += (row, index) => row.Get<ExtraRankingWinnerCell>()!.UpdateCell(_winners[index], OnEventDetail);
        _winCountScroller.RowShown += (row, index) => row.Get<RankingCell>()!.UpdateCell(_winCounts[index], _winIcon);
    }

    public void Show()
    {
        _view.Toggle.OnModeChanged = OnModeChanged;
        OnModeChanged();
    }

    private void OnModeChanged()
    {
        var showsWinners = _view.Toggle.CurrentMode == ExtraRankingWinnerToggle.Mode.WinnerRanking;
        _winnerScroller.Object.SetActive(showsWinners);
        _winCountScroller.Object.SetActive(!showsWinners);
        _view.UpdateEmptyText(false);
        if (showsWinners && _winners.Count == 0)
        {
            Fetch<ApiSchema.GetExtraRankingWinner.Response>(
                Api.ApiType.GetExtraRankingWinner, new() { ["ranking_count"] = MAX_FETCH_WINNER_SIZE }, ShowWinners);
        }
        else if (!showsWinners && _winCounts.Count == 0)
        {
            Fetch<ApiSchema.GetExtraRankingWinCount.Response>(
                Api.ApiType.GetExtraRankingWinCount, new() { ["ranking_count"] = MAX_FETCH_WIN_COUNT_SIZE }, ShowWinCounts);
        }
    }

    private void ShowWinners(ApiSchema.GetExtraRankingWinner.Response response)
    {
        var delay = MasterDataAccessor.ConstMasterData.GetConstInt("extra_ranking_winner_show_condition_sec_after_finished", 0);
        _winners =
        [
            .. from winner in response.winners ?? []
               let master = MasterDataAccessor.ExtraRankingMasterData.GetInfo($"{winner.event_id}")
               where master is not null && ServerTime.UnixTimeNow >= master.FinishedAt + delay
               select new ExtraRankingWinnerCellData(
                   new(Order: 1, winner.score, winner.user_name ?? "", winner.user_id, winner.profile_icon, winner.gold_frame_finished_at > 0), master),
        ];
        Fill(_winnerScroller, _winners.Count);
    }

    private void ShowWinCounts(ApiSchema.GetExtraRankingWinCount.Response response)
    {
        _winCounts = RankingOrder.Sort(response.winners, static winner => winner.count, static winner => winner.user_id, SelfUserId).ConvertAll(
            static row => new RankingEventCellData(
                row.Order, row.Entry.count, row.Entry.user_name ?? "", row.Entry.user_id, row.Entry.profile_icon, row.Entry.gold_frame_finished_at > 0));
        Fill(_winCountScroller, _winCounts.Count);
    }

    private void Fill(ListView list, int count)
    {
        list.Reset(count);
        _view.UpdateEmptyText(count == 0);
    }

    private void OnEventDetail(ExtraRankingMasterInfo eventMaster) =>
        PushCanvasTemplate<ExtraRankingHistoryWindow>(ExtraRankingHistoryWindow.TemplatePath).Show(eventMaster);
}
