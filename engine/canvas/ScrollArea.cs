using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>
/// A window on something larger. A finger or the wheel moves the content; it glides on when it was let go in motion, and gives a
/// little at its ends.
/// </summary>
public sealed class ScrollArea : Behaviour, IDragPossible, IDragBegin, IDrag, IDragEnd, IScroll
{
    private const float WheelStep = 120f;
    private const float WheelSeconds = 0.2f;
    private const float SlowestGlide = 20f;

    // What is left of the speed, and of a stretch beyond the end, after a second.
    private const float GlideKept = 0.13f;
    private const float StretchKept = 1e-5f;

    [FromTemplate] private Area _content = null!;
    [FromTemplate] private bool _isHorizontal;
    [FromTemplate] private bool _isVertical = true;

    private Vector2 _offset;
    private Vector2 _speed;
    private Vector2 _start;
    private Vector2 _goal;
    private Vector2 _grabbedPoint;
    private Vector2 _grabbedOffset;
    private (Vector2 View, Vector2 Content) _sizes;
    private Touch? _finger;
    private Tween? _motion;

    /// <summary>The content has moved.</summary>
    public event Action? Scrolled;

    public Area Content
    {
        get => _content;
        set => _content = value;
    }

    /// <summary>How far the content has moved to the left and upwards.</summary>
    public Vector2 Offset
    {
        get => _offset;
        set
        {
            Stop();
            Place(Clamp(value));
        }
    }

    /// <summary>The largest offset.</summary>
    public Vector2 Range => Vector2.Max(Vector2.Zero, _content.Size - View.Size) * Axes;

    /// <summary>From (0, 0), where the lower left end of the content shows, to (1, 1).</summary>
    public Vector2 NormalizedPosition
    {
        get => new(Range.X > 0f ? _offset.X / Range.X : 0f, Range.Y > 0f ? 1f - (_offset.Y / Range.Y) : 1f);
        set => Offset = new Vector2(value.X, 1f - value.Y) * Range;
    }

    private Rect View => Object.Area!.Rectangle;

    private Vector2 Axes => new(_isHorizontal ? 1f : 0f, _isVertical ? 1f : 0f);

    public Tween ScrollTo(Vector2 offset, float seconds)
    {
        Stop();
        _start = _offset;
        _goal = Clamp(offset);
        _motion = Object.ChangeValue(0f, 1f, seconds, share => Place(Vector2.Lerp(_start, _goal, share))).With(Curve.OutCubic).OnScreenTime();
        return _motion;
    }

    /// <summary>Leaves the content where it is.</summary>
    public void Stop()
    {
        _speed = Vector2.Zero;
        _motion?.Stop();
        _motion = null;
    }

    public void OnDragPossible(PointerEvent e) => Stop();

    public void OnDragBegin(PointerEvent e)
    {
        if (_finger is null)
        {
            _finger = e.Touch;
            _grabbedPoint = ToContent(e, e.Position);
            _grabbedOffset = _offset;
        }
    }

    public void OnDrag(PointerEvent e)
    {
        if (e.Touch == _finger)
        {
            var wanted = _grabbedOffset + ((ToContent(e, e.Position) - _grabbedPoint) * Axes);
            var end = Clamp(wanted);
            Place(end + Stretch(wanted - end));
        }
    }

    public void OnDragEnd(PointerEvent e)
    {
        if (e.Touch is { } touch && touch == _finger)
        {
            _finger = null;
            var way = ToContent(e, e.Position) - ToContent(e, e.Position - touch.Delta);
            _speed = way * Axes / MathF.Max(touch.DeltaSeconds, 0.001f);
        }
    }

    public void OnScroll(PointerEvent e)
    {
        var steps = _isVertical ? new Vector2(e.Scroll.X, -e.Scroll.Y) : new Vector2(e.Scroll.X - e.Scroll.Y, 0f);
        ScrollTo((_motion is { IsRunning: true } ? _goal : _offset) + (steps * WheelStep), WheelSeconds);
    }

    protected internal override void OnCreate()
    {
        Object.GetOrAdd<ClipArea>();
        if (Get<Visual>() is null)
        {
            // Between its parts a finger must find something to hold on to.
            Object.AddComponent<TouchSurface>();
        }
    }

    protected internal override void OnDisabled()
    {
        _finger = null;
        Stop();
    }

    protected internal override void OnUpdate()
    {
        var end = Clamp(_offset);
        if (_finger is not null || _motion is { IsRunning: true } || (_speed == Vector2.Zero && _offset == end))
        {
            return;
        }

        var offset = _offset + (_speed * Time.ScreenDelta);
        _speed *= MathF.Pow(GlideKept, Time.ScreenDelta);
        if (_offset != end)
        {
            var kept = MathF.Pow(StretchKept, Time.ScreenDelta);
            _speed *= kept;
            offset = Vector2.Lerp(end, offset, kept);
        }

        if (_speed.Length() < SlowestGlide)
        {
            _speed = Vector2.Zero;
            offset = (offset - end).Length() < 0.5f ? end : offset;
        }

        Place(offset);
    }

    protected internal override void OnLayout() => Settle();

    /// <summary>Makes up for something that changed its size above what is in sight, also while a finger holds it.</summary>
    internal void Shift(Vector2 way)
    {
        _grabbedOffset += way;
        _start += way;
        _goal += way;
        _offset += way;
        Settle();
    }

    private void Settle()
    {
        var sizes = (View.Size, _content.Size);
        if (sizes != _sizes)
        {
            // The content keeps its upper left end where it was, as far as it can.
            _sizes = sizes;
            Place(_finger is null ? Clamp(_offset) : _offset);
        }
        else if (ReadOffset() is var actual && Vector2.DistanceSquared(actual, _offset) > 1e-4f)
        {
            // Somebody moved the content itself.
            _offset = actual;
            Scrolled?.Invoke();
        }
    }

    private Vector2 Clamp(Vector2 offset) => Vector2.Clamp(offset, Vector2.Zero, Range);

    /// <summary>The farther beyond the end, the less it gives.</summary>
    private Vector2 Stretch(Vector2 beyond)
    {
        var room = View.Size / 2f;
        return beyond * room / (room + Vector2.Abs(beyond));
    }

    private Vector2 ReadOffset()
    {
        var upperLeft = _content.Object.LocalPosition + (new Vector2(-_content.Pivot.X, 1f - _content.Pivot.Y) * _content.Size);
        return new Vector2(View.X - upperLeft.X, upperLeft.Y - View.Y - View.Height) * Axes;
    }

    private void Place(Vector2 offset)
    {
        var way = offset - ReadOffset();
        _content.Object.LocalPosition += new Vector2(-way.X, way.Y) * Axes;
        if (_offset != offset)
        {
            _offset = offset;
            Scrolled?.Invoke();
        }
    }

    /// <summary>A pixel of the screen as an offset that would bring it to the upper left corner.</summary>
    private Vector2 ToContent(PointerEvent e, Vector2 pixel)
    {
        var point = Object.ToLocal(Camera.ScreenToWorld(e.Camera, pixel));
        return new Vector2(-point.X, point.Y);
    }
}
