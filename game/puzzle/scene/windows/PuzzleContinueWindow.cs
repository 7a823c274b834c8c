namespace Brindlecourt;

/// <summary>Offers to go on with a stage that is lost.</summary>
public sealed class PuzzleContinueWindow : DialogBox
{
    /// <param name="continueCount">The continues made in this play before.</param>
    public void Init(
        PuzzleStage stage,
        int continueCount,
        Action continueAction,
        Action giveupAction,
        PuzzleGoalPresenter goalPresenter,
        bool existTimeLimitPiece)
    {
        Body = StringMasterData.Get("UI_PUZZLE_FAILED_MESSAGE");
        OkText = StringMasterData.Get("UI_PUZZLE_CONTINUE_BUTTON");
        CancelText = StringMasterData.Get("UI_RETIRE_DIALOG_OK");
        OnOk = continueAction;
        OnCancel = giveupAction;
    }
}
