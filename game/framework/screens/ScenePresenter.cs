using System.Collections;

namespace Brindlecourt;

/// <summary>
/// The logic of a scene. It stands beside the scene's <see cref="CanvasStack"/> and <see cref="BackKeyHandler"/>; the top
/// window gets the back key first, the scene only when none is open.
/// </summary>
public abstract class ScenePresenter : BasePresenter
{
    private CanvasStack? _canvasStack;
    private BackKeyHandler? _backKeyHandler;

    public override CanvasStack CanvasStack => _canvasStack ??= Get<CanvasStack>()!;

    public BackKeyHandler BackKeyHandler => _backKeyHandler ??= Get<BackKeyHandler>()!;

    public abstract void OnBackKeyPushed();

    /// <summary>Answers whether a window took the key.</summary>
    public bool SendBackKeyEventToCanvasStack()
    {
        if (!CanvasStack.HasCanvas)
        {
            return false;
        }

        if (CanvasStack.TopCanvas is { IsAlive: true } top)
        {
            top.OnBack();
        }

        return true;
    }

    protected override void OnCreate() => BackKeyHandler.OnBackKeyPushed = RouteBackKey;

    protected sealed override void OnStart() => StartRoutine(StartScene(), onFailed: _ => OfferTitle());

    /// <summary>
    /// Gets the scene ready and ends with <see cref="SceneNavigator.BeginFadeInIfNeeded"/>. When it fails, the player still
    /// gets to see something and a way out.
    /// </summary>
    protected abstract IEnumerator StartScene();

    private void OfferTitle()
    {
        SceneNavigator.Instance?.BeginFadeInIfNeeded();
        OpenDialogOkWithKey("UI_ERROR_SCENE_START", static () => SceneNavigator.Instance?.Change(SceneName.Title));
    }

    private void RouteBackKey()
    {
        if (!ConnectingView.IsConnecting && !SendBackKeyEventToCanvasStack())
        {
            OnBackKeyPushed();
        }
    }
}
