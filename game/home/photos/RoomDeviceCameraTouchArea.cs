namespace Brindlecourt;

/// <summary>Tells taps, drags and pinches in the camera window apart. A step of the wheel is a short pinch.</summary>
public sealed class RoomDeviceCameraTouchArea : TapArea, IDragBegin, IScroll
{
    private const float ScalePerWheelStep = 1.1f;

    public Action<PointerEvent>? OnClicked { get; set; }

    public Action<PointerEvent>? OnDragStarted { get; set; }

    public Action<PointerEvent>? OnDragged { get; set; }

    /// <summary>With the middle of the pinch on the screen, and by how much it has grown.</summary>
    public Action<Vector2, float>? OnPinched { get; set; }

    public Action? OnAllPointerUp { get; set; }

    public void OnDragBegin(PointerEvent e) => OnDragStarted?.Invoke(e);

    public override void OnDrag(PointerEvent e)
    {
        base.OnDrag(e);
        if (Pointer.Touches is [var first, var second])
        {
            // Each finger tells of its own movement, so that nothing counts twice when both move.
            var other = (e.Touch == first ? second : first).Position;
            var before = Vector2.Distance(e.Position - e.Delta, other);
            OnPinched?.Invoke((e.Position + other) / 2f, before > 0f ? Vector2.Distance(e.Position, other) / before : 1f);
        }
        else if (Pointer.Touches.Count == 1 && !CanBeTap)
        {
            OnDragged?.Invoke(e);
        }
    }

    public override void OnPointerUp(PointerEvent e)
    {
        base.OnPointerUp(e);
        if (Pointer.Touches.All(static touch => touch.IsLifted))
        {
            OnAllPointerUp?.Invoke();
        }
    }

    public void OnScroll(PointerEvent e)
    {
        if (Pointer.Touches.Count == 0)
        {
            OnPinched?.Invoke(e.Position, MathF.Pow(ScalePerWheelStep, e.Scroll.Y));
            OnAllPointerUp?.Invoke();
        }
    }

    protected override void OnTapped(PointerEvent e) => OnClicked?.Invoke(e);
}
