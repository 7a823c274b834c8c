namespace Brindlecourt;

/// <summary>Keeps a button from answering right after another one did, so that two fingers never open two windows.</summary>
public sealed class SafeButton : Behaviour
{
    private const double MIN_CLICK_INTERVAL = 0.2;

    private static double _lastClickedAt;

    public Action? OnClicked { get; set; }

    protected override void OnCreate() => Get<Button>()!.Clicked += Click;

    private void Click()
    {
        var sinceLast = Time.ScreenNow - _lastClickedAt;
        if (sinceLast is < 0 or >= MIN_CLICK_INTERVAL)
        {
            _lastClickedAt = Time.ScreenNow;
            OnClicked?.Invoke();
        }
    }
}
