namespace Brindlecourt;

/// <summary>What comes with a continue: moves on the left, pieces on the right.</summary>
public sealed class PuzzleContinueBonusItemUIView : Behaviour
{
    [FromTemplate] private PuzzleContinueBonusItemUISet _bonusItemUISetLeft = null!;
    [FromTemplate] private PuzzleContinueBonusItemUISet _bonusItemUISetRight = null!;

    /// <summary>Between the two.</summary>
    [FromTemplate] private SceneObject _bonusPlus = null!;

    /// <param name="continueCount">The continues made in this play before.</param>
    public void Init(int continueCount, bool existTimeLimitPiece)
    {
        var moves = new PuzzleContinueBenefitsInfo(
            PuzzleContinueBenefitsType.ActionCount, PuzzleBalanceValue.GetContinueIncreaseActionCount(continueCount));
        var turns = new PuzzleContinueBenefitsInfo(
            PuzzleContinueBenefitsType.TimeLimitPiece, PuzzleBalanceValue.CONTINUE_INCREASE_TIME_LIMIT_PIECE_COUNT);
        _bonusItemUISetLeft.Init(existTimeLimitPiece ? [turns, moves] : [moves]);

        var pieces = PuzzleBalanceValue.GetContinueBenefitsPieceList(continueCount);
        _bonusItemUISetRight.Init([.. pieces.Select(static piece => new PuzzleContinueBenefitsInfo(piece))]);
        _bonusPlus.SetActive(pieces.Count > 0);
    }
}
