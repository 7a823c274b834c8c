namespace Brindlecourt;

/// <summary>Keeps a button from answering right after another one did, so that two fingers never open two windows.</summary>
public sealed class SafeButton : Behaviour
{
    private const double MIN_CLICK_INTERVAL = 0.2;

    private static double _lastClickedAt;

    // Each world has a clock of its own.
    private static World? _lastWorld;

    public Action? OnClicked { get; set; }

    protected override void OnCreate() => Get<Button>()!.Clicked += Click;

    private void Click()
    {
        if (_lastWorld != World.Current || Time.ScreenNow - _lastClickedAt >= MIN_CLICK_INTERVAL)
        {
            (_lastWorld, _lastClickedAt) = (World.Current, Time.ScreenNow);
            OnClicked?.Invoke();
        }
    }
}
