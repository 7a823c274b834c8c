/*
 * Builds the parameter arrays for the events that report a play. The field initializers take a
 * snapshot of the stage, support items, bonuses, spawn ratios and first pieces at construction.
 * During the play, AdvancePlayTime and RecordCombo add to the running totals, and SetUsedItems
 * stores the tool counts, which stay empty strings until it runs. The Get methods combine all this
 * with values read at the moment of the call from the presenter, the header, the bank, the ranking
 * and the stamina.
 */
namespace Brindlecourt;

/// <summary>
/// What the log of events says of a play. What describes its start is noted at once: by the end, a clear has moved the player on.
/// </summary>
public sealed class PuzzleAnalyticsInfo(PuzzleStageSetting setting, PuzzlePresenter presenter, int triedNum)
{
    /// <summary>Bombs are numbered after the two erasers.</summary>
    private const int FirstBombNo = 2;
    private const int NoRanking = -1;

    private readonly int _stageNo = setting.StageNo;
    private readonly int _difficultyType = (int)setting.DifficultyType;
    private readonly bool _extraStage = PuzzleStageSettingUtility.IsExtraStage();

    /// <summary>
    /// Logs positions in the enum's value order, not the flag values: flags at positions 1 and 3
    /// give "1,3". A new member with a value in between shifts the numbers after it.
    /// </summary>
    private readonly string _usedSupportItems = string.Join(',', Enum.GetValues<PuzzleSupportItemTypes>().Index()
        .Where(static type => PuzzlePresenter.SupportItemType.HasFlag(type.Item))
        .Select(static type => type.Index));

    private readonly string _continusBonus = List(UserDataAccessorManager.ContinuousClearEventDataAccessor
        .GetActiveBonuses(ServerTime.UnixTimeNow)
        .Where(static bonus => bonus.BonusType != ContinuousClearBonusType.None)
        .Select(static bonus => ((int)bonus.BonusType, bonus.BonusCount)));

    private readonly string _spawnRate =
        List(setting.PieceSpawnSetting.SpawnRatioSetting.InfoList.Select(static info => ((int)info.PieceType, info.Ratio)));

    /// <summary>
    /// Counts pieces, not slots, since one slot can hold several. Sorting by kind makes the text
    /// independent of the board's layout: kinds 3, 1, 3 give "1:1,3:2".
    /// </summary>
    private readonly string _initialPieces = List(setting.SlotSetting.InfoList
        .SelectMany(static slot => slot.PieceInfoSet.InfoList)
        .Where(static piece => piece.PieceType != PuzzlePieceType.None)
        .CountBy(static piece => (int)piece.PieceType)
        .Select(static count => (count.Key, count.Value))
        .Order());

    private string _usedSpecialItems = "";
    private string _usedSubItems = "";
    private int _totalComboNum;
    private int _maxCombo;
    private float _playTime;

    /// <summary>
    /// The numbers are logged as is_success (0, 1, 2), so reordering the members changes what the
    /// log says.
    /// </summary>
    public enum FinishedType
    {
        Failure,
        Success,

        /// <summary>The player wanted to leave and stayed.</summary>
        Interruption,
    }

    private static int ObtainCoin => PuzzleHeaderAndFooterController.Instance.ObtainCoin;

    /// <summary>
    /// Halves round to the even second: 2.5 gives 2 and 3.5 gives 4.
    /// </summary>
    private int PlaySeconds => (int)MathF.Round(_playTime);

    public void AdvancePlayTime(float seconds) => _playTime += seconds;

    /// <summary>
    /// Counts calls and keeps the highest value: combos of 2, 5 and 3 give a total of 3 and a
    /// maximum of 5.
    /// </summary>
    public void RecordCombo(int combo)
    {
        _totalComboNum++;
        _maxCombo = Math.Max(_maxCombo, combo);
    }

    /// <summary>
    /// Replaces what an earlier call stored, so the counts must be totals for the play.
    /// </summary>
    public void SetUsedItems(
        int usedOneColorEraserCount,
        int usedAllEraserCount,
        Dictionary<PuzzleBombType, int> usedBombCountDict,
        Dictionary<PuzzleSubItemType, int> usedSubItemCountDict)
    {
        // Both erasers are listed even when unused, as "0:0,1:0". A bomb whose enum value is 1
        // becomes kind 3.
        _usedSpecialItems = List<int>(
            [(0, usedOneColorEraserCount), (1, usedAllEraserCount), .. usedBombCountDict.Select(static used => ((int)used.Key + FirstBombNo, used.Value))]);
        _usedSubItems = List(usedSubItemCountDict.Select(static used => ((int)used.Key, used.Value)));
    }

    /// <summary>
    /// Coins count only for a success; a failure or an interruption reports 0.
    /// </summary>
    public EventParameter[] GetFinishedParameters(FinishedType finishedType) =>
        GetParameters(new("is_success", (int)finishedType), finishedType == FinishedType.Success ? ObtainCoin : 0);

    public EventParameter[] GetFailedParameters(bool isContinue) => GetParameters(new("is_continue", isContinue), 0);

    /// <summary>
    /// The stage here is the number within the event, not the one from the setting. Goals, bank and
    /// ranking are left out.
    /// </summary>
    public EventParameter[] GetBalloonEventFinishedParameters(string eventId, int eventStage, int eventLife, FinishedType finishedType) =>
    [
        new("stage", eventStage),
        new("tried_num", triedNum),
        new("is_success", (int)finishedType),
        new("continue_num", presenter.ContinueCount),
        new("used_support_items", _usedSupportItems),
        new("used_sub_items", _usedSubItems),
        new("used_special_items", _usedSpecialItems),
        new("received_coins", finishedType == FinishedType.Success ? ObtainCoin : 0),
        new("steps", GetSteps()),
        new("playtime", PlaySeconds),
        new("event_id", eventId),
        new("event_life", eventLife),
    ];

    /// <summary>
    /// The invariant culture keeps a decimal point: 0.5 of kind 3 is "3:0.5". A decimal comma would
    /// look like the start of another entry.
    /// </summary>
    private static string List<T>(IEnumerable<(int Kind, T Amount)> items) =>
        string.Join(',', items.Select(static item => FormattableString.Invariant($"{item.Kind}:{item.Amount}")));

    private static EventParameter[] GetRankingParameters()
    {
        var ranking = UserDataAccessorManager.RankingEventDataAccessor;
        // A player outside the ranking gets -1 four times, so the event has the same parameters
        // either way. The event master is read only after IsJoinedRanking holds.
        var (leagueId, rank, clearCount, remainSec) = ranking.IsJoinedRanking
            ? (ranking.LeagueId, ranking.CurrentRank, UserDataAccessorManager.ContinuousClearEventDataAccessor.GetMaxClearCount(),
                ranking.CurrentEventMaster!.FinishedAt - ServerTime.UnixTimeNow)
            : (NoRanking, NoRanking, NoRanking, NoRanking);
        return [new("league_id", leagueId), new("current_rank", rank), new("current_consecutive_clear_num", clearCount), new("time_until_timeup", remainSec)];
    }

    /// <summary>
    /// The outcome is the only parameter whose name differs between the callers: is_success or
    /// is_continue.
    /// </summary>
    private EventParameter[] GetParameters(EventParameter outcome, int receivedCoins)
    {
        // The coins are multiplied first and clamped afterwards; a bank that cannot take coins in
        // this scene reports 0.
        var bank = UserDataAccessorManager.BankDataAccessor;
        return
        [
            new("stage", _stageNo),
            new("difficulty", _difficultyType),
            outcome,
            new("continus_bonus", _continusBonus),
            new("tried_num", triedNum),
            new("extra", _extraStage),
            new("goals", GetGoals()),
            new("continue_num", presenter.ContinueCount),
            new("received_coins", receivedCoins),
            new("received_coins_in_bank", bank.CanAddBankInPuzzleScene() ? bank.CalcClampedGetCoin(bank.GetMultipliedCoinAmount(receivedCoins)) : 0),
            new("acc_coins_in_bank", bank.StoredAmount),
            new("used_support_items", _usedSupportItems),
            new("used_sub_items", _usedSubItems),
            new("used_special_items", _usedSpecialItems),
            new("spawn_rate", _spawnRate),
            new("initial_pieces", _initialPieces),
            new("steps", GetSteps()),
            new("playtime", PlaySeconds),
            new("max_combos", _maxCombo),
            new("combo_num", _totalComboNum),
            new("time_until_infinited_heart_end", UserDataAccessorManager.StaminaDataAccessor.RemainInfiniteHeartModeSec),
            .. GetRankingParameters(),
        ];
    }

    /// <summary>
    /// Pairs the goals by index, so both lists must keep the same order. A goal of type 4 with 3
    /// left of 20 gives "4:3:20".
    /// </summary>
    private string GetGoals() => string.Join(',', presenter.GoalPresenter.OriginalGoalSetting.InfoList.Zip(
        presenter.GoalPresenter.CurrentGoalSetting.InfoList, static (goal, left) => $"{(int)goal.GoalType}:{left.Num}:{goal.Num}"));

    /// <summary>
    /// Writes the initial moves and how far the count has dropped from them: 20 at first and 5 now
    /// give "20:15". A gift leaves the first number as it is.
    /// </summary>
    private string GetSteps()
    {
        var moves = presenter.ActionCountPresenter;
        return List([(moves.InitialValue, moves.InitialValue - moves.CurrentValue)]);
    }
}
