/*
 * Turns the server's ranking of a group into rows, a pinned row for the player and, after the end,
 * the payout. Show keeps the event and league and sends the request; ShowList sorts the answer,
 * fills the list and hands over what closing has to do. That step,
 * OpenRankingRewardWindowIfNeeded, resets the event, pays, moves the league and leads to the
 * league window, whose close ends this one.
 */
namespace Brindlecourt;

/// <summary>Fetches and shows the player's group. A list that was fetched after the end pays and moves the league when it is closed.</summary>
public sealed class RankingEventPresenter : RankingListPresenter
{
    /// <summary>All players meet in the same groups, whatever they speak.</summary>
    public const string GroupLanguage = "ja";

    [FromTemplate] private RankingEventView _view = null!;
    [FromTemplate] private RankingEventSelfCell _selfCell = null!;
    [FromTemplate] private ListView _list = null!;

    /// <summary>
    /// In the order shown. Rows are drawn by their index in it, so it has to be replaced before the
    /// list is reset to the new count.
    /// </summary>
    private List<RankingEventCellData> _rankingList = [];
    private RankingEventMasterInfo _rankingMaster = null!;
    /// <summary>
    /// The league at the time of Show, kept after UpdateLeague has moved the player: the reward and
    /// the league window need the old one.
    /// </summary>
    private RankingEventLeagueMasterInfo _leagueMaster = null!;

    // A dialog that closes has left the stack, and the back key would reach this window before the next dialog is there.
    private bool _isTellingResult;

    private static RankingEventDataAccessor Ranking => UserDataAccessorManager.RankingEventDataAccessor;

    protected override void OnCreate()
    {
        _view.OnClosed = OnBack;
        _view.OnInfoClicked = OnOpenInfoWindow;
        _list.RowShown += (row, index) => OnUpdateCell(row.Get<RankingEventCell>()!, _rankingList[index]);
    }

    public void Show(string rankingEventKey, int groupId)
    {
        // Without the event or the league nothing is fetched, and the info button loses its
        // action, since its window needs _rankingMaster.
        if (MasterDataAccessor.RankingEventMasterData.GetInfo(rankingEventKey) is not { } eventMaster || Ranking.CurrentLeagueMaster is not { } league)
        {
            _view.OnInfoClicked = null;
            return;
        }

        (_rankingMaster, _leagueMaster) = (eventMaster, league);
        _view.UpdateLeagueIcon(league);
        _view.UpdateEvent(eventMaster.TitleKey, eventMaster.FinishedAt);
        Fetch<ApiSchema.GetEventRanking.Response>(
            Api.ApiType.GetEventRanking,
            new() { ["event_id"] = eventMaster.EventId, ["group_id"] = groupId, ["league_id"] = league.LeagueId, ["language"] = GroupLanguage },
            response => ShowList(response.rankings ?? []));
    }

    public override void OnBack()
    {
        if (!_isTellingResult)
        {
            base.OnBack();
        }
    }

    private void OnOpenInfoWindow() => PushCanvasTemplate<RankingEventStartWindow>(RankingEventStartWindow.TemplatePath).Show(_rankingMaster);

    private void ShowList(List<ApiSchema.GetEventRanking.Ranker> rankers)
    {
        var now = ServerTime.UnixTimeNow;
        // Has to come before the sort, which takes the places from the entries as they are then.
        RankingEventScoreModifier.ModifyOrderIfNeeded(rankers, _rankingMaster, SelfUserId, now);
        _rankingList = RankingOrder.Sort(rankers, static ranker => ranker.score, static ranker => ranker.user_id, SelfUserId).ConvertAll(row =>
            new RankingEventCellData(
                row.Order, row.Entry.score, row.Entry.user_name ?? "", row.Entry.user_id, row.Entry.profile_icon, now < row.Entry.gold_frame_finished_at));
        _list.Reset(_rankingList.Count);

        var self = _rankingList.Find(static data => data.IsSelfData);
        // A player missing from the answer keeps the stored rank, and the payout gets order 0,
        // with which FindNextLeague names no league.
        if (self is not null)
        {
            Ranking.UpdateRank(self.Order);
            _selfCell.Follow(_list, _rankingList.IndexOf(self));
            OnUpdateCell(_selfCell.Get<RankingEventCell>()!, RankingEventCellData.CreateForSelf(self.Order, self.Score));
        }

        PayAtCloseIfFinished(_rankingMaster.FinishedAt, () => OpenRankingRewardWindowIfNeeded(self?.Order ?? 0));
    }

    private void OnUpdateCell(RankingEventCell cell, RankingEventCellData data)
    {
        cell.UpdateCell(data, CommonSpriteProvider.Instance.GetRankingEventGoalIcon(_rankingMaster.GoalType));
        cell.UpdateLeagueUpDownIcon(_rankingMaster, data.Order, _leagueMaster);
        if (FindReward(data.Order) is { } reward)
        {
            cell.ShowReward(reward.IconType, () => OpenRewardConfirmDialog(reward.ItemIds, reward.ItemCounts));
        }
    }

    /// <summary>
    /// Serves the rows and the payout alike, so a row shows the reward that its place is paid.
    /// </summary>
    private RankingEventRewardMasterInfo? FindReward(int order) =>
        MasterDataAccessor.RankingEventRewardMasterData.GetReward(_rankingMaster.RewardGroupId, order, _leagueMaster.LeagueId);

    /// <summary>
    /// True means that dialogs now tell the result and close this window at their end; false means
    /// that the reward had been received before.
    /// </summary>
    private bool OpenRankingRewardWindowIfNeeded(int order)
    {
        // Done even if the reward was received before, so that the next event can start. From here
        // on the event comes from _rankingMaster, as the stored key is gone.
        Ranking.Reset();
        if (Ranking.IsReceivedRankingReward(_rankingMaster.EventKey))
        {
            return false;
        }

        _isTellingResult = true;
        // Marked before the grant, so that another pass would end at the check above.
        Ranking.ReceiveRankingReward(_rankingMaster.EventKey);
        Ranking.UpdateLeague(_rankingMaster, order);
        if (FindReward(order) is { } reward)
        {
            var receipt = Gift.Grant(GiftReason.RankingReward, reward.ItemIds, reward.ItemCounts);
            // The league window waits until the reward's dialog has closed; without a reward it
            // opens at once.
            PushCanvas(RewardDialog.For(receipt)).OnAfterCloseAnimation += OpenLeagueChangeWindow;
        }
        else
        {
            OpenLeagueChangeWindow();
        }

        // Has to follow UpdateLeague: before it, both would be the same league.
        var change = RankingEventLeagueChangeWindow.CalcChange(_leagueMaster, Ranking.CurrentLeagueMaster!);
        AnalyticsManager.Instance.SendRankingEvent(_rankingMaster.EventKey, _leagueMaster.LeagueId, order, change, Ranking.JoinCount);
        return true;
    }

    private void OpenLeagueChangeWindow()
    {
        var window = PushCanvasTemplate<RankingEventLeagueChangeWindow>(RankingEventLeagueChangeWindow.TemplatePath);
        window.Show(_leagueMaster, Ranking.CurrentLeagueMaster!);
        // The back key is blocked by now, so this is what finally closes the list.
        window.OnAfterCloseAnimation += RemoveFromStack;
    }
}
