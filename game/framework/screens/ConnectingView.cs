namespace Brindlecourt;

/// <summary>
/// Shows that the game waits for the server, and keeps all taps meanwhile. A short wait shows nothing; a longer one shows its
/// animation long enough not to flicker.
/// </summary>
public sealed class ConnectingView : Behaviour
{
    private const string TemplatePath = "Prefab/Common/ConnectingView";

    [FromTemplate] private SceneObject _animationView = null!;
    [FromTemplate] private float _delaySec = 1.5f;
    [FromTemplate] private float _minimumGuaranteeSec = 0.75f;

    private Routine? _delayRoutine;
    private double _timeAtShow;

    /// <summary>The one of this scene.</summary>
    public static ConnectingView Instance =>
        ThisRun.Instance is { IsAlive: true } ? ThisRun.Instance : ThisRun.Instance = Templates.Make<ConnectingView>(TemplatePath);

    public static bool IsConnecting => ThisRun.Instance is { IsAlive: true, Object.IsActive: true };

    private static RunValues ThisRun => RunState.Of<RunValues>();

    /// <summary>Begins to wait, or begins anew.</summary>
    public void Show()
    {
        Object.SetActive(true);
        _delayRoutine?.Stop();
        _timeAtShow = 0;
        _animationView.SetActive(false);
        _delayRoutine = StartRoutine(this.DelayMethod(_delaySec, ShowAnimation));
    }

    public void Hide()
    {
        _delayRoutine?.Stop();
        var rest = _minimumGuaranteeSec - (float)(Time.Now - _timeAtShow);
        if (rest < 0f)
        {
            HideAll();
        }
        else
        {
            _animationView.SetActive(true);
            _delayRoutine = StartRoutine(this.DelayMethod(rest, HideAll));
        }
    }

    private void ShowAnimation()
    {
        _timeAtShow = Time.Now;
        _animationView.SetActive(true);
    }

    private void HideAll()
    {
        _animationView.SetActive(false);
        Object.SetActive(false);
    }

    private sealed class RunValues
    {
        public ConnectingView? Instance { get; set; }
    }
}
