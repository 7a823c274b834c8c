namespace Brindlecourt.Engine;

/// <summary>The road of one finger from its press to its lift, and who hears of it.</summary>
internal sealed class PointerPress
{
    private readonly PointerEvent _event;
    private SceneObject? _pressed;
    private SceneObject? _clicked;
    private SceneObject? _dragged;

    public PointerPress(Touch touch)
    {
        Touch = touch;
        var (target, camera) = PointerTarget.At(touch.Position);
        _event = new PointerEvent
        {
            Touch = touch, Position = touch.Position, PressPosition = touch.Position, Target = target, Camera = camera,
        };
        _pressed = PointerTarget.HandlerOf<IPointerUp>(target);
        _clicked = PointerTarget.HandlerOf<IPointerClick>(target);
        _dragged = PointerTarget.HandlerOf<IDragged>(target);
        Send<IPointerDown>(PointerTarget.HandlerOf<IPointerDown>(target), static (handler, e) => handler.OnPointerDown(e));
        Send<IDragPossible>(_dragged, static (handler, e) => handler.OnDragPossible(e));
    }

    public Touch Touch { get; }

    /// <summary>Once a frame, after the finger has moved or lifted.</summary>
    public void Step()
    {
        ForgetWhatIsGone();
        if (_event.Position != Touch.Position)
        {
            _event.Delta = Touch.Position - _event.Position;
            _event.Position = Touch.Position;
            Drag();
        }

        if (Touch.IsLifted)
        {
            Lift();
        }
    }

    private void ForgetWhatIsGone()
    {
        _pressed = StillThere(_pressed);
        _clicked = StillThere(_clicked);
        _dragged = StillThere(_dragged);

        static SceneObject? StillThere(SceneObject? target) => target is { IsAlive: true, IsActive: true } ? target : null;
    }

    private void Drag()
    {
        if (_dragged is null)
        {
            return;
        }

        if (!_event.IsDragging)
        {
            if ((_event.Position - _event.PressPosition).Length() < Pointer.DragThreshold)
            {
                return;
            }

            _event.IsDragging = true;
            _clicked = null;
            if (!ReferenceEquals(_pressed, _dragged))
            {
                Release();
            }

            Send<IDragBegin>(_dragged, static (handler, e) => handler.OnDragBegin(e));
        }

        Send<IDrag>(_dragged, static (handler, e) => handler.OnDrag(e));
    }

    private void Lift()
    {
        Release();
        if (_clicked is not null && ReferenceEquals(_clicked, PointerTarget.HandlerOf<IPointerClick>(PointerTarget.At(_event.Position).Object)))
        {
            Send<IPointerClick>(_clicked, static (handler, e) => handler.OnPointerClick(e));
        }

        if (_event.IsDragging)
        {
            Send<IDragEnd>(_dragged, static (handler, e) => handler.OnDragEnd(e));
        }
    }

    private void Release()
    {
        var pressed = _pressed;
        _pressed = null;
        Send<IPointerUp>(pressed, static (handler, e) => handler.OnPointerUp(e));
    }

    private void Send<T>(SceneObject? target, Action<T, PointerEvent> call) => PointerTarget.Send(target, _event, call);
}
