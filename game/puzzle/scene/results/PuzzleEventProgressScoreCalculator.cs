namespace Brindlecourt;

/// <inheritdoc/>
public sealed class PuzzleEventProgressScoreCalculator(
    IPuzzleModeHandler handler, PuzzleScore puzzleScore, Func<ExtraRankingGoalType, int> getExtraRankingScore)
    : IEventProgressScoreCalculator
{
    public bool CountsForEvents { get; } = UserDataAccessorManager.PuzzleDataAccessor.CurrentPuzzleMode == PuzzlePlayMode.Mode.NormalPuzzle;

    public bool CountsForContinuousClear { get; } = handler.CanApplyContinuousClearBonus();

    public bool CountsForQuotaEvent { get; } = handler.CanApplyQuotaEventScore();

    public int SeasonEventScore { get; } = handler.IsSeasonEventEnabled(out var points) ? points : 0;

    public int RankingEventScore { get; } = handler.IsRankingEventEnabled(out var ranking) ? puzzleScore.CalcEventScore(ranking.GoalType) : 0;

    // Before the clear counts for a tower, whose bonus moves the player has had already.
    public int ExtraRankingScore { get; } = handler.IsExtraRankingEventEnabled(out var ranking) ? getExtraRankingScore(ranking.GoalType) : 0;

    public int CalcQuotaEventScore(QuotaEventMasterInfo quotaEventMaster) => puzzleScore.CalcQuotaEventScore(quotaEventMaster.GoalType);
}
