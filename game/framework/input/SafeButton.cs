namespace Brindlecourt;

/// <summary>Keeps a button from answering right after another one did, so that two fingers never open two windows.</summary>
public sealed class SafeButton : Behaviour
{
    private const double MIN_CLICK_INTERVAL = 0.2;

    // Each world begins its time anew.
    private static (World? World, double Time) _lastClicked;

    public Action? OnClicked { get; set; }

    protected override void OnCreate() => Get<Button>()!.Clicked += Click;

    private void Click()
    {
        if (_lastClicked.World != World.Current || Time.ScreenNow - _lastClicked.Time >= MIN_CLICK_INTERVAL)
        {
            _lastClicked = (World.Current, Time.ScreenNow);
            OnClicked?.Invoke();
        }
    }
}
