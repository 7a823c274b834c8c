/*
 * Sends presses, moves and lifts through the static Pointer and checks which components hear them,
 * or what Pointer.Touches and Collider report. Presser and Dragger sit on named objects and write
 * their calls into the static Listener.Heard, which TakeHeard copies and empties. Click and Do
 * step the world after the input, before anything is read. Pictures on the canvas come before
 * colliders in the world, and a touch climbs from the picture that was hit through its parents to
 * one that handles it.
 */
using System.Numerics;

namespace Brindlecourt.Tests;

public sealed class PointerTests : IDisposable
{
    private static readonly Vector2 Middle = new(375f, 667f);

    private readonly TestWorld _world = new();
    private readonly SceneObject _canvas = new SceneObject("canvas").AddComponent<Canvas>().Object;

    public void Dispose() => _world.Dispose();

    [Fact]
    public void The_topmost_picture_is_hit_and_the_nearest_one_that_handles_it_hears_it()
    {
        // The window, button and icon are nested, and their pictures overlap at the clicked place.
        // The ornament, the ghost and the faded one come after them, yet let the touch through for
        // three different reasons.
        var window = AddImage("window", _canvas).AddComponent<Presser>();
        var button = AddImage("button", window.Object).AddComponent<Presser>();
        AddImage("icon", button.Object).Get<Image>()!.Alpha = 0f;
        AddImage("ornament", _canvas).Get<Image>()!.TakesPointer = false;
        AddImage("ghost", _canvas).AddComponent<Opacity>().TakesPointer = false;
        AddImage("faded", _canvas).AddComponent<Opacity>().Alpha = 0f;
        var shelf = AddImage("shelf", _canvas, size: 10f);
        shelf.AddComponent<ClipArea>();
        // The row reaches from -10 to 90 above the middle and so covers the click at 20, but the
        // clip area around it ends at 5.
        AddImage("row", shelf).LocalPosition = new Vector2(0f, 40f);

        Assert.Equal(["button down", "button up", "button click"], Click(Middle + new Vector2(0f, 20f)));

        // With the button out of action, the same hit on the icon climbs further, to the window.
        button.IsEnabled = false;
        Assert.Equal(["window down", "window up", "window click"], Click(Middle + new Vector2(0f, 20f)));

        // A window that has only begun to open.
        var opening = new SceneObject("opening", _canvas);
        opening.AddComponent<Area>().FillParent();
        opening.AddComponent<Opacity>().Alpha = 0f;
        // The surface has no listener on it or above it, so a click that it takes is heard by
        // nobody. It must take it even at an alpha of 0, or the window would hear the click.
        opening.AddComponent<TouchSurface>();
        Assert.Empty(Click(Middle));
    }

    [Fact]
    public void A_drag_goes_to_what_can_be_dragged_and_takes_the_click_away()
    {
        var list = AddImage("list", _canvas).AddComponent<Dragger>();
        AddImage("row", list.Object).AddComponent<Presser>();

        Do(() => Pointer.Press(Middle));
        // 6 pixels are too few to begin a drag; the 11 of the next move are enough. The distance
        // already covered is not made up for: the first drag step is 11 - 6 = 5.
        Do(() => Pointer.Move(Middle + new Vector2(0f, 6f)));
        Assert.Equal(["row down", "list possible"], TakeHeard());

        Do(() => Pointer.Move(Middle + new Vector2(0f, 11f)));
        Do(() => Pointer.Move(Middle + new Vector2(0f, 13f)));
        Do(() => Pointer.Lift());
        // The row hears its up when the drag begins, not when the finger lifts, and gets no click.
        Assert.Equal(["row up", "list begin", "list by 5", "list by 2", "list end"], TakeHeard());
    }

    [Fact]
    public void A_press_is_forgotten_with_what_was_pressed()
    {
        var row = AddImage("row", _canvas).AddComponent<Presser>();
        Do(() => Pointer.Press(Middle));
        row.Object.SetActive(false);
        // A frame has to pass while the row is inactive. Once it is back, the lift must find no
        // press to complete.
        _world.Step();
        row.Object.SetActive(true);
        Do(() => Pointer.Lift());

        Assert.Equal(["row down"], TakeHeard());
    }

    [Fact]
    public void A_finger_still_counts_in_the_frame_in_which_it_lifts()
    {
        Pointer.Press(Middle, id: 1);
        Pointer.Press(Middle, id: 2);
        Pointer.Lift(1);
        // Finger 1 comes down again in the frame in which it lifted. This second press is held
        // back to the next frame, where it stands behind finger 2 as a new touch.
        Pointer.Press(Middle, id: 1);
        _world.Step();
        Assert.Equal([(1, true, true), (2, true, false)], Pointer.Touches.Select(touch => (touch.Id, touch.IsBegun, touch.IsLifted)));

        _world.Step();
        Assert.Equal([(2, false, false), (1, true, false)], Pointer.Touches.Select(touch => (touch.Id, touch.IsBegun, touch.IsLifted)));
    }

    [Theory]
    [InlineData(0, 90f)]
    [InlineData(30, 0f)] // it rested before it lifted
    public void A_lifting_finger_tells_how_fast_it_was(int restingFrames, float pixels)
    {
        Do(() => Pointer.Press(Middle));
        for (var i = 1; i <= 3; i++)
        {
            Do(() => Pointer.Move(Middle + new Vector2(30f * i, 0f)));
        }

        _world.Run(restingFrames / 60.0);
        Do(() => Pointer.Lift());
        // Without rest, Delta in the lifting frame sums the three moves of 30, although the finger
        // does not move in that frame itself. After 30 frames of rest, half a second, nothing of
        // them is left.
        Assert.Equal(pixels, Pointer.Touches[0].Delta.X);
    }

    [Fact]
    public void The_world_is_touched_only_where_no_canvas_takes_the_touch()
    {
        var far = AddCollider("far", order: 1);
        var near = AddCollider("near", order: 2);
        // This one and the next are higher in order than the others but cover nothing at the
        // middle: one is 2 units away, the other is scaled to zero.
        AddCollider("turned away", order: 3).Object.LocalPosition = new Vector2(2f, 0f);
        AddCollider("flat", order: 4).Object.LocalScale = Vector2.Zero;
        Assert.Equal(["near down", "near up", "near click"], Click(Middle));

        near.IsEnabled = false;
        Assert.Equal(["far down", "far up", "far click"], Click(Middle));
        // A box reaches 0.5 from its middle, so 0.4 lies inside and 0.6 outside.
        Assert.Same(far, Collider.At(new Vector2(0.4f, 0.4f)));
        Assert.Null(Collider.At(new Vector2(0.6f, 0f)));

        AddImage("window", _canvas);
        // The window has no listener, and still the colliders under it hear nothing.
        Assert.Empty(Click(Middle));
    }

    [Theory]
    [InlineData(0f, 0f, true)]      // inside the notch's arm
    [InlineData(1.2f, 1.2f, false)] // in the notch
    [InlineData(1.2f, 0.8f, true)]  // across an edge
    [InlineData(-2f, -2f, false)]
    public void A_box_finds_the_outlines_that_it_touches(float x, float y, bool isFound)
    {
        var collider = new SceneObject("corner sofa").AddComponent<CornerSofa>();
        var found = new List<Collider>();

        // A box from (0, 0) to (0.5, 0.5) touches no edge, so lying inside has to count too. The
        // one from (1.2, 1.2) to (1.7, 1.7) is within the outline's bounds but outside the
        // outline.
        Collider.FindIn(new Rect(x, y, 0.5f, 0.5f), found);
        Assert.Equal(isFound ? [collider] : [], found);
    }

    private static SceneObject AddImage(string name, SceneObject parent, float size = 100f)
    {
        var added = new SceneObject(name, parent);
        added.AddComponent<Area>().Size = new Vector2(size);
        added.AddComponent<Image>();
        return added;
    }

    private static BoxCollider AddCollider(string name, int order)
    {
        var added = new SceneObject(name);
        // The sorting order of the renderer decides which of several colliders at one place is
        // touched.
        added.AddComponent<SpriteRenderer>().SortingOrder = order;
        added.AddComponent<Presser>();
        return added.AddComponent<BoxCollider>();
    }

    private List<string> Click(Vector2 place)
    {
        Pointer.Press(place);
        Pointer.Lift();
        _world.Step();
        return TakeHeard();
    }

    private void Do(Action deed)
    {
        deed();
        _world.Step();
    }

    private static List<string> TakeHeard()
    {
        // The copy comes first, since Clear would empty the returned list as well.
        var heard = Listener.Heard.ToList();
        Listener.Heard.Clear();
        return heard;
    }

    private abstract class Listener : Behaviour
    {
        /// <summary>
        /// Static, so that one list keeps the order of calls across several listeners. It also
        /// outlives a test, so what was heard has to be taken before the next one.
        /// </summary>
        public static readonly List<string> Heard = [];

        protected void Hear(string what) => Heard.Add($"{Object.Name} {what}");
    }

    private sealed class Presser : Listener, IPointerDown, IPointerUp, IPointerClick
    {
        public void OnPointerDown(PointerEvent e) => Hear("down");

        public void OnPointerUp(PointerEvent e) => Hear("up");

        public void OnPointerClick(PointerEvent e) => Hear("click");
    }

    private sealed class Dragger : Listener, IDragPossible, IDragBegin, IDrag, IDragEnd
    {
        public void OnDragPossible(PointerEvent e) => Hear("possible");

        public void OnDragBegin(PointerEvent e) => Hear("begin");

        public void OnDrag(PointerEvent e) => Hear($"by {e.Delta.Y}");

        public void OnDragEnd(PointerEvent e) => Hear("end");
    }

    private sealed class CornerSofa : Collider
    {
        /// <summary>
        /// A square from -1 to 2 without the unit square at its upper right, which leaves an inward
        /// corner at (1, 1).
        /// </summary>
        protected override ReadOnlySpan<Vector2> Corners =>
            new Vector2[] { new(-1f, -1f), new(2f, -1f), new(2f, 1f), new(1f, 1f), new(1f, 2f), new(-1f, 2f) };
    }
}
