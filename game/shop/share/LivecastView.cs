namespace Brindlecourt;

/// <summary>The buttons of the streaming window.</summary>
public sealed class LivecastView : WindowView
{
    [FromTemplate] private Button _startCastButton = null!;
    [FromTemplate] private Button _watchCastButton = null!;
    [FromTemplate] private Button _closeButton = null!;

    public event Action? StartCastButtonClickedEvent;

    public event Action? WatchCastButtonClickedEvent;

    public event Action? CloseButtonClickedEvent;

    protected override void OnCreate()
    {
        _startCastButton.AddSafeClickEvent(() => StartCastButtonClickedEvent?.Invoke());
        _watchCastButton.AddSafeClickEvent(() => WatchCastButtonClickedEvent?.Invoke());
        _closeButton.AddSafeClickEvent(() => CloseButtonClickedEvent?.Invoke());
    }
}
