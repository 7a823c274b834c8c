using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>
/// The fingers on the screen; the mouse is one of them. The window and tests say what they do, and the next frame acts on it.
/// Places are pixels from the lower left corner of the screen.
/// </summary>
public static class Pointer
{
    // Under a resting mouse a window may open, too.
    private const int FramesBetweenLooks = 15;

    private static readonly List<Touch> Down = [];
    private static readonly List<PointerPress> Presses = [];
    private static readonly Queue<Deed> Deeds = new();

    private static Vector2? _mouse;
    private static bool _hasMouseMoved;
    private static SceneObject? _underMouse;

    private enum DeedKind
    {
        Press,
        Move,
        Lift,
        Scroll,
    }

    /// <summary>In the order in which they went down.</summary>
    public static ReadOnlyItems<Touch> Touches => new(Down);

    /// <summary>For those who come before the pointer in a frame.</summary>
    internal static bool IsPressComing => Deeds.Any(static deed => deed.Kind == DeedKind.Press);

    /// <summary>How far a finger may stray, in pixels, before its press becomes a drag.</summary>
    public static float DragThreshold { get; set; }

    public static void Press(Vector2 position, int id = 0) => Deeds.Enqueue(new Deed(DeedKind.Press, id, position));

    public static void Move(Vector2 position, int id = 0) => Deeds.Enqueue(new Deed(DeedKind.Move, id, position));

    public static void Lift(int id = 0) => Deeds.Enqueue(new Deed(DeedKind.Lift, id, default));

    /// <summary>The mouse moves with no button down; null when it leaves the window.</summary>
    public static void Hover(Vector2? position) => (_mouse, _hasMouseMoved) = (position, true);

    /// <param name="steps">Of the wheel; up and right are positive.</param>
    public static void Scroll(Vector2 position, Vector2 steps) => Deeds.Enqueue(new Deed(DeedKind.Scroll, 0, position, steps));

    /// <summary>Whether something on a canvas would take a press here.</summary>
    public static bool IsOverCanvas(Vector2 position) => PointerTarget.OnCanvas(position) is not null;

    /// <summary>What a press here would hit, on a canvas or in the world.</summary>
    public static SceneObject? ObjectAt(Vector2 position) => PointerTarget.At(position).Object;

    internal static void Reset()
    {
        Down.Clear();
        Presses.Clear();
        Deeds.Clear();
        (_mouse, _underMouse) = (null, null);
        DragThreshold = 10f;
    }

    internal static void Step()
    {
        Down.RemoveAll(static touch => touch.IsLifted);
        Presses.RemoveAll(static press => press.Touch.IsLifted);
        foreach (var touch in Down)
        {
            touch.BeginFrame();
        }

        while (Deeds.TryPeek(out var deed) && TryDo(deed))
        {
            Deeds.Dequeue();
        }

        foreach (var press in Presses)
        {
            press.Step();
        }

        if (Down.Count == 0 && (_hasMouseMoved || (_mouse.HasValue && Time.Frame % FramesBetweenLooks == 0)))
        {
            FollowMouse();
        }
    }

    private static void FollowMouse()
    {
        _hasMouseMoved = false;
        var target = _mouse is { } place ? PointerTarget.HandlerOf<IPointerClick>(PointerTarget.At(place).Object) : null;
        if (!ReferenceEquals(target, _underMouse))
        {
            Tell(_underMouse, isOver: false);
            Tell(_underMouse = target, isOver: true);
        }

        static void Tell(SceneObject? thing, bool isOver)
        {
            if (thing is { IsAlive: true } && thing.Get<IPointerOver>() is { } handler)
            {
                handler.OnPointerOver(isOver);
            }
        }
    }

    /// <summary>False for a finger that has lifted in this frame and goes down again: that waits for the next one.</summary>
    private static bool TryDo(in Deed deed)
    {
        if (deed.Kind == DeedKind.Scroll)
        {
            TurnWheel(deed);
            return true;
        }

        Touch? touch = null;
        foreach (var other in Down)
        {
            touch = other.Id == deed.Id ? other : touch;
        }

        switch (deed.Kind)
        {
            case DeedKind.Press when touch is null:
                touch = new Touch(deed.Id, deed.Position);
                Down.Add(touch);
                Presses.Add(new PointerPress(touch));
                return true;
            case DeedKind.Press when touch.IsLifted:
                return false;
            case DeedKind.Lift when touch is { IsLifted: false }:
                touch.Lift();
                return true;
            default:
                if (touch is { IsLifted: false })
                {
                    touch.Move(deed.Position);
                }

                return true;
        }
    }

    private static void TurnWheel(in Deed deed)
    {
        var (target, camera) = PointerTarget.At(deed.Position);
        var e = new PointerEvent
        {
            Position = deed.Position, PressPosition = deed.Position, Scroll = deed.Steps, Target = target, Camera = camera,
        };
        PointerTarget.Send<IScroll>(PointerTarget.HandlerOf<IScroll>(target), e, static (handler, e) => handler.OnScroll(e));
    }

    private readonly record struct Deed(DeedKind Kind, int Id, Vector2 Position, Vector2 Steps = default);
}
