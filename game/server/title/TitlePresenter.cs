using System.Collections;

namespace Brindlecourt;

/// <summary>The front of the house. A tap on the door leads in.</summary>
public sealed class TitlePresenter : ScenePresenter
{
    [FromTemplate] private TitleView _view = null!;

    public override void OnBackKeyPushed()
    {
    }

    protected override IEnumerator StartScene()
    {
        if (UserDataAccessorManager.PuzzleDataAccessor.IsPlayingPuzzle)
        {
            // The program was killed in the middle of a stage.
            UserDataAccessorManager.ConsumeLifeAndResetClearCountOnApplicationQuit(applicationQuitting: false);
        }

        _view.StartButton.OnClicked += Enter;
        SceneNavigator.Instance.BeginFadeInIfNeeded();
        yield break;
    }

    private void Enter()
    {
        _view.Knock();
        SceneNavigator.Instance.Change(SceneName.MyRoom);
    }
}
