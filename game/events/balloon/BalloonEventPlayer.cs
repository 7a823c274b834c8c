namespace Brindlecourt;

/// <summary>Rollo in his balloon.</summary>
public sealed class BalloonEventPlayer : Behaviour
{
    private const string ANIMATION_IDLE = "idle_loop";
    private const string ANIMATION_CLEAR = "clear";
    private const string ANIMATION_FAIL = "failure";
    private const string ANIMATION_RESET = "nolife";

    [FromTemplate] private FigurePlayer _skeleton = null!;

    public void PlayClear() => PlayOnce(ANIMATION_CLEAR);

    public void PlayFail() => PlayOnce(ANIMATION_FAIL);

    public void PlayReset() => PlayOnce(ANIMATION_RESET);

    private void PlayOnce(string animationName)
    {
        _skeleton.Play(0, animationName);
        _skeleton.Queue(0, _skeleton.Find(ANIMATION_IDLE)!, loops: true);
    }
}
