using System.Collections;

namespace Brindlecourt;

/// <summary>Where the board will stand. Until there is one, the butler says so and shows the way back.</summary>
public sealed class PuzzlePresenter : ScenePresenter
{
    /// <summary>How the stage stands.</summary>
    public enum State
    {
        Playing,
        Cleared,
        Failed,
    }

    public static State CurrentState { get; private set; }

    public override void OnBackKeyPushed()
    {
    }

    protected override IEnumerator StartScene()
    {
        SceneNavigator.Instance.BeginFadeInIfNeeded(
            () => OpenDialogOkWithKey("UI_PUZZLE_IN_PREPARATION", static () => SceneNavigator.Instance.Change(SceneName.MyRoom)));
        yield break;
    }
}
