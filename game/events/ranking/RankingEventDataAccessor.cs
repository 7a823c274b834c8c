/*
 * Keeps the player's progress through a ranking event in saved values and derives the next step
 * from them. StartNewEvent stores an event with score 0, AddScore collects, JoinRanking adds the
 * group, and Reset forgets the event, while the league, the join count and the received rewards
 * stay. GetCurrentRankingEventState turns the values into one State; it is not a pure read, for it
 * may reset. The home button follows the values through the observables.
 */
using R3;

namespace Brindlecourt;

/// <summary>The player's way through a ranking event, from its first goal to its reward, and the league that outlasts it.</summary>
public sealed class RankingEventDataAccessor
{
    private readonly UserDataObject<string> _eventKey = new(UserDataKey.RANKING_EVENT_KEY, "");
    private readonly UserDataObject<int> _score = new(UserDataKey.RANKING_EVENT_SCORE, 0);
    private readonly UserDataObject<int> _groupId = new(UserDataKey.RANKING_GROUP_ID, 0);
    private readonly UserDataObject<int> _leagueId = new(UserDataKey.RANKING_EVENT_LEAGUE_ID, 0);
    private readonly UserDataObject<int> _rank = new(UserDataKey.RANKING_EVENT_RANK, 0);
    private readonly UserDataObject<string> _language = new(UserDataKey.RANKING_EVENT_LANGUAGE, "ja");
    private readonly UserDataObject<int> _joinCount = new(UserDataKey.RANKING_EVENT_JOIN_COUNT, 0);
    /// <summary>
    /// One saved set of reward bits for each event key, apart from the current event, so that Reset
    /// does not touch what was received.
    /// </summary>
    private readonly UserDataFamily<string, UserDataObject<int>> _rewardStates = new(GetKey, static eventKey => new(GetKey(eventKey), 0));

    /// <summary>
    /// If the master data answers the stored id with a league of another id, that one is saved in
    /// its place; if it has no league at all, the stored id stays.
    /// </summary>
    public RankingEventDataAccessor() => _leagueId.Update(CurrentLeagueMaster?.LeagueId ?? LeagueId);

    public enum State
    {
        /// <summary>Still locked, whatever the name says.</summary>
        UnLocked,
        NotStarted,
        InitialGoalNotCleared,
        InitialGoalCleared,
        /// <summary>
        /// The goal is paid but there is no group yet; the goal window then skips the reward and
        /// goes straight to the join.
        /// </summary>
        InitialGoalRewardReceived,
        RankingJoined,
        /// <summary>
        /// Joined and past the end, with the ranking reward still to be paid when the list is
        /// closed.
        /// </summary>
        RankingFinished,
        RankingRewardReceived,
    }

    /// <summary>
    /// Bits of one saved number: 1 is the goal's reward alone, 2 the ranking's alone, 3 both.
    /// </summary>
    [Flags]
    private enum RewardType
    {
        Initial = 1,
        Ranking = 2,
    }

    public string CurrentEventKey => _eventKey.Value;

    public int CurrentScore => _score.Value;

    /// <summary>What the goal window showed last. It is not saved.</summary>
    public int PreviousScore { get; private set; }

    /// <summary>0 before the join.</summary>
    public int GroupId => _groupId.Value;

    public int LeagueId => _leagueId.Value;

    /// <summary>What the list showed last; 0 before the first.</summary>
    public int CurrentRank => _rank.Value;

    public string Language => _language.Value;

    public int JoinCount => _joinCount.Value;

    public RankingEventMasterInfo? CurrentEventMaster => MasterDataAccessor.RankingEventMasterData.GetInfo(CurrentEventKey).UnlessFarAhead();

    public RankingEventLeagueMasterInfo? CurrentLeagueMaster => MasterDataAccessor.RankingEventLeagueMasterData.GetOrDefault(LeagueId);

    public bool IsEventStarted => CurrentEventMaster is not null;

    /// <summary>
    /// A group id counts only together with an event that can be found; left over without one, it
    /// reads as not joined.
    /// </summary>
    public bool IsJoinedRanking => IsEventStarted && GroupId != 0;

    /// <summary>
    /// False without an event, because a comparison with null is false. Reaching the goal is
    /// enough: with a goal of 50, 49 fails and 50 passes.
    /// </summary>
    public bool IsGoalCleared => CurrentScore >= CurrentEventMaster?.GoalCount;

    /// <summary>Also tells when one event takes the place of another.</summary>
    public Observable<bool> IsEventStartedObservable => _eventKey.Observable.Select(_ => IsEventStarted);

    public Observable<bool> IsRankingJoinedObservable => _groupId.Observable.Select(_ => IsJoinedRanking);

    public Observable<RankingEventGoalType> RankGoalTypeObservable =>
        _eventKey.Observable.Select(_ => CurrentEventMaster?.GoalType ?? RankingEventGoalType.PieceRed);

    public Observable<int> RankObservable => _rank.Observable;

    /// <summary>Where a place leads from a league; none when the player stays. Going down wins over going up.</summary>
    public static RankingEventLeagueMasterInfo? FindNextLeague(RankingEventMasterInfo eventMaster, RankingEventLeagueMasterInfo league, int order)
    {
        // A DownLimit of 0 means that nobody goes down. Both limits include their own place: with
        // UpLimit 5 and DownLimit 20, places 1 to 5 go up, 6 to 19 stay, and 20 and beyond go
        // down.
        var targetId = league.DownLimit != 0 && order >= league.DownLimit ? league.PrevLeagueId
            : order <= league.UpLimit ? league.NextLeagueId
            : RankingEventLeagueMasterInfo.NullLeagueId;
        // If no league is found, the comparison below is made with null and fails, so the player
        // stays. The same happens while the event's id is below the target's ConditionEventId.
        var target = MasterDataAccessor.RankingEventLeagueMasterData.GetInfo($"{targetId}");

        // Order 0 is a player whom the list did not name.
        return order > 0 && eventMaster.EventId >= target?.ConditionEventId ? target : null;
    }

    /// <summary>Forgets an event that ended before the player joined it.</summary>
    public State GetCurrentRankingEventState(int unixTime)
    {
        // Checked first, so that nothing is reset before the stage is cleared, whatever is stored.
        if (!UserDataAccessorManager.PuzzleDataAccessor.IsCleared(MasterDataAccessor.ConstMasterData.GetConstInt("unlock_ranking_event_stage", 0)))
        {
            return State.UnLocked;
        }

        // The end itself counts as over: with FinishedAt 1000, 999 still runs and 1000 resets. A
        // joined player is left alone, for the result is still to be shown and paid. Without an
        // event the comparison with null is false.
        if (!IsJoinedRanking && unixTime >= CurrentEventMaster?.FinishedAt)
        {
            Reset();
        }

        // The event is read again, since the reset above may have removed it. The first match
        // wins, so each line relies on those before it: score 60 of 50, goal reward received,
        // group 7 and time left gives RankingJoined.
        return CurrentEventMaster is not { } eventMaster ? State.NotStarted
            : !IsGoalCleared ? State.InitialGoalNotCleared
            : !IsReceivedInitialReward(CurrentEventKey) ? State.InitialGoalCleared
            : !IsJoinedRanking ? State.InitialGoalRewardReceived
            : unixTime < eventMaster.FinishedAt ? State.RankingJoined
            : IsReceivedRankingReward(CurrentEventKey) ? State.RankingRewardReceived
            : State.RankingFinished;
    }

    /// <summary>Only for <see cref="State.NotStarted"/>: it would begin a stored event anew.</summary>
    public bool StartNewEventIfNeeded(int unixTime, string language)
    {
        // EnqueueWindows takes the result as news: true only if an event was found and stored.
        if (MasterDataAccessor.RankingEventMasterData.GetCurrentEvent(unixTime) is not { } eventMaster)
        {
            return false;
        }

        StartNewEvent(eventMaster.EventKey, language);
        return true;
    }

    public void StartNewEvent(string eventKey, string language) => SaveFileCache.SaveTogether(() =>
    {
        _score.Update(0);
        _groupId.Update(0);
        _rank.Update(0);
        _language.Update(language);
        // Written last, so that whoever follows the key finds score, group and rank already
        // cleared for the new event.
        _eventKey.Update(eventKey);
    });

    public void JoinRanking(string eventKey, int groupId) => SaveFileCache.SaveTogether(() =>
    {
        _eventKey.Update(eventKey);
        _joinCount.Update(JoinCount + 1);
        // Written last, as it is what makes the player count as joined; its followers then find
        // the key and the join count in place.
        _groupId.Update(groupId);
    });

    public void Reset() => SaveFileCache.SaveTogether(() =>
    {
        _eventKey.Update("");
        _score.Update(0);
        _groupId.Update(0);
        PreviousScore = 0;
    });

    public void AddScore(int score) => _score.Update(CurrentScore + score);

    /// <summary>
    /// Called when the goal window has taken the old value for its bar. The next showing starts
    /// from here, and EnqueueWindows sees no news until the score grows.
    /// </summary>
    public void UpdatePreviousScore() => PreviousScore = CurrentScore;

    public void UpdateRank(int rank) => _rank.Update(rank);

    public void UpdateLeague(RankingEventMasterInfo eventMaster, int order)
    {
        if (CurrentLeagueMaster is { } league && FindNextLeague(eventMaster, league, order) is { } next)
        {
            _leagueId.Update(next.LeagueId);
        }
    }

    public bool IsReceivedInitialReward(string eventKey) => IsReceived(eventKey, RewardType.Initial);

    public bool IsReceivedRankingReward(string eventKey) => IsReceived(eventKey, RewardType.Ranking);

    public void ReceiveInitialReward(string eventKey) => Receive(eventKey, RewardType.Initial);

    public void ReceiveRankingReward(string eventKey) => Receive(eventKey, RewardType.Ranking);

    private static string GetKey(string eventKey) => $"{UserDataKey.RANKING_REWARD_RECEIVED}_{eventKey}";

    /// <summary>
    /// An event without a saved state counts as 0, nothing received. For the ranking reward, 3
    /// &amp; 2 is 2 and so received, while 1 &amp; 2 is 0 and not.
    /// </summary>
    private bool IsReceived(string eventKey, RewardType type) => ((_rewardStates.GetOrLoad(eventKey)?.Value ?? 0) & (int)type) != 0;

    private void Receive(string eventKey, RewardType type)
    {
        var state = _rewardStates.GetOrCreate(eventKey);
        // The other reward's bit is kept: 1 | 2 gives 3. Receiving the same reward again changes
        // nothing.
        state.Update(state.Value | (int)type);
    }
}
