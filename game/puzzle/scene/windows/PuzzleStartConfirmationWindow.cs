namespace Brindlecourt;

/// <summary>What the player is about to play. After a lost stage it offers another try.</summary>
public sealed class PuzzleStartConfirmationWindow : DialogBox
{
    protected override void OnCreate()
    {
        base.OnCreate();
        Body = StringMasterData.Get("UI_PUZZLE_FAILED_MESSAGE");
        OkText = StringMasterData.Get("UI_RETRAY");
        CancelText = StringMasterData.Get("UI_RETIRE_DIALOG_OK");
        OnOk = static () => SceneNavigator.Instance.Change(SceneName.Puzzle);
        OnCancel = static () => SceneNavigator.Instance.Change(SceneName.MyRoom);
    }
}
