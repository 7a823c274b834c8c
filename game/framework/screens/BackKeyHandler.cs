namespace Brindlecourt;

/// <summary>Passes on the back key, but not twice in a moment and not while the screen changes or waits for the server.</summary>
public sealed class BackKeyHandler : Behaviour
{
    private const double INTERVAL = 0.25;

    private double _lastInvokeTime;

    public Action? OnBackKeyPushed { get; set; }

    protected override void OnUpdate()
    {
        if (Keys.IsBackPressed)
        {
            InvokeBackKeyCallback();
        }
    }

    private void InvokeBackKeyCallback()
    {
        var now = Time.ScreenNow;
        if (now < _lastInvokeTime + INTERVAL || SceneNavigator.Instance is { IsTransition: true } || ConnectingView.IsConnecting)
        {
            return;
        }

        _lastInvokeTime = now;
        OnBackKeyPushed?.Invoke();
    }
}
