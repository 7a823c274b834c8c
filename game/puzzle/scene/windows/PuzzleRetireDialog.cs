namespace Brindlecourt;

/// <summary>Asks whether to leave a stage in which the player has moved.</summary>
public sealed class PuzzleRetireDialog : DialogBox
{
    public void Init(PuzzleGoalPresenter goalPresenter, PuzzleStage stage, PuzzlePlayMode.Mode mode)
    {
        Title = StringMasterData.Get("UI_RETIRE_DIALOG_TITLE");
        Body = StringMasterData.Get("UI_RETIRE_DIALOG_MESSAGE");
        OkText = StringMasterData.Get("UI_RETIRE_DIALOG_OK");
        CancelText = StringMasterData.Get("UI_RETIRE_DIALOG_CANCEL");
    }
}
