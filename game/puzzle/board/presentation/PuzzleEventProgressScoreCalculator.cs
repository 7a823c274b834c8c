/*
 * Scores a quota event by passing its goal type on to the puzzle score.
 */
namespace Brindlecourt;

/// <inheritdoc/>
public sealed class PuzzleEventProgressScoreCalculator(PuzzleScore puzzleScore) : IEventProgressScoreCalculator
{
    public int CalcQuotaEventScore(QuotaEventMasterInfo quotaEventMaster) => puzzleScore.CalcQuotaEventScore(quotaEventMaster.GoalType);
}
