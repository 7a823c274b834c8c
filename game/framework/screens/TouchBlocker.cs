namespace Brindlecourt;

/// <summary>A full-size area that reports taps outside a window's content, but neither drags nor double taps.</summary>
public sealed class TouchBlocker : Behaviour, IPointerDown, IDragBegin, IPointerClick
{
    private const double MIN_CLICK_INTERVAL = 0.2;

    private double _lastClickedAt;
    private bool _isDragged;

    public Action? OnClicked { get; set; }

    public void OnPointerDown(PointerEvent pointer) => _isDragged = false;

    public void OnDragBegin(PointerEvent pointer) => _isDragged = true;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (_isDragged || Time.ScreenNow - _lastClickedAt < MIN_CLICK_INTERVAL)
        {
            return;
        }

        _lastClickedAt = Time.ScreenNow;
        OnClicked?.Invoke();
    }
}
