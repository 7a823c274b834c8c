namespace Brindlecourt;

/// <summary>Keeps a button from answering right after another one did, so that two fingers never open two windows.</summary>
public sealed class SafeButton : Behaviour
{
    private const double MIN_CLICK_INTERVAL = 0.2;

    public Action? OnClicked { get; set; }

    protected override void OnCreate() => Get<Button>()!.Clicked += Click;

    private void Click()
    {
        var lastClick = RunState.Of<LastClick>();
        if (Time.ScreenNow - lastClick.Time >= MIN_CLICK_INTERVAL)
        {
            lastClick.Time = Time.ScreenNow;
            OnClicked?.Invoke();
        }
    }

    private sealed class LastClick
    {
        public double Time { get; set; } = double.NegativeInfinity;
    }
}
