using System.Globalization;

namespace Brindlecourt;

/// <summary>What comes with a continue: moves in any case, and perhaps turns for the candles on the board and some pieces.</summary>
public sealed class PuzzleContinueBonusItemUIView : Behaviour
{
    [FromTemplate] private Label _actionCountText = null!;
    [FromTemplate] private PuzzleContinueBonusItemUISet _bonusItemUISet = null!;

    /// <summary>Between the moves and the rest.</summary>
    [FromTemplate] private SceneObject _bonusPlus = null!;

    /// <param name="continueCount">The continues made in this play before.</param>
    public void Init(int continueCount, bool existTimeLimitPiece)
    {
        _actionCountText.Text =
            PuzzleBalanceValue.GetContinueIncreaseActionCount(continueCount).ToString(CultureInfo.InvariantCulture);
        var infoList = PuzzleBalanceValue.GetContinueBenefitsPieceList(continueCount)
            .Select(static piece => new PuzzleContinueBenefitsInfo(piece))
            .ToList();
        if (existTimeLimitPiece)
        {
            infoList.Insert(0, new PuzzleContinueBenefitsInfo(
                PuzzleContinueBenefitsType.TimeLimitPiece, PuzzleBalanceValue.CONTINUE_INCREASE_TIME_LIMIT_PIECE_COUNT));
        }

        _bonusItemUISet.Init(infoList);
        _bonusPlus.SetActive(infoList.Count > 0);
    }
}
