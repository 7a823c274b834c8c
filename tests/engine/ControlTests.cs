/*
 * Checks buttons, toggles and gauges on a canvas the way a player meets them: Pointer gives the
 * input, the test world runs the frames, and the tests read scales, sprites, events or the quads
 * drawn. AddImage and AddButton place their objects in the middle of the canvas, so Middle hits
 * them, and of two such objects the one added later lies on top. Input takes effect in the frames
 * after it, so each press, lift or hover is followed by a run or a step.
 */
using System.Numerics;

namespace Brindlecourt.Tests;

public sealed class ControlTests : IDisposable
{
    private static readonly Vector2 Middle = new(375f, 667f);

    private readonly TestWorld _world = new();
    /// <summary>
    /// Field initializers run in the order they are written, so the canvas is created after the
    /// test world.
    /// </summary>
    private readonly SceneObject _canvas = new SceneObject("canvas").AddComponent<Canvas>().Object;
    private readonly Sprite _bell = Sprite.FromPixels("bell", 1, 1, [0xFF0000FF]);

    public void Dispose() => _world.Dispose();

    [Fact]
    public void A_button_gives_way_and_springs_back_to_where_it_was()
    {
        var button = AddButton();
        button.Object.LocalScale = new Vector2(2f);
        var clicks = 0;
        button.Clicked += () => clicks++;
        // Each new press comes 0.1 s after the lift, while the button is still beyond its size. It
        // must reach 2 * 0.94 = 1.88 each time; measured from the current 2.1 it would be about
        // 1.97 and would drift from round to round.
        for (var i = 0; i < 3; i++)
        {
            Pointer.Press(Middle);
            _world.Run(0.1);
            Assert.Equal(1.88f, button.Object.LocalScale.X, 3);
            Assert.Equal(-4f, LabelOf(button).LocalPosition.Y);

            Pointer.Lift();
            _world.Run(0.1);
            // On its way back the button overshoots its own scale by about 5 percent before it
            // settles at 2.
            Assert.InRange(button.Object.LocalScale.X, 2.08f, 2.12f);
        }

        _world.Run(0.2);
        Assert.Equal((3, 2f, 4f), (clicks, button.Object.LocalScale.X, LabelOf(button).LocalPosition.Y));
    }

    [Fact]
    public void A_button_without_a_picture_is_clicked_up_to_its_edge()
    {
        var button = new SceneObject("everywhere", _canvas).AddComponent<TouchSurface>().Object.AddComponent<Button>();
        button.Object.GetOrAdd<Area>().FillParent();
        var clicks = 0;
        button.Clicked += () => clicks++;

        // If the touched area shrank to 0.94 like the button above, its left edge would move from
        // 0 to 22.5 and the lift at 3 would miss.
        Pointer.Press(new Vector2(3f, 667f));
        _world.Run(0.1);
        Pointer.Lift();
        _world.Run(0.1);

        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_button_that_vanishes_under_the_finger_comes_back_at_rest()
    {
        var button = AddButton();
        Pointer.Press(Middle);
        // 0.04 s stops the movement half way. No frame runs after SetActive, so the rest values
        // must be restored by the switching itself.
        _world.Run(0.04);
        button.Object.SetActive(false);
        button.Object.SetActive(true);

        Assert.Equal((1f, 4f), (button.Object.LocalScale.X, LabelOf(button).LocalPosition.Y));
    }

    [Fact]
    public void A_disabled_button_looks_worn_and_so_does_its_copy()
    {
        var button = AddButton();
        button.IsInteractable = false;
        // The copy is made while the button wears its other sprite. It must still know the real
        // one, or it would take the worn sprite for its own and keep it when enabled.
        var copy = button.Object.Copy(_canvas).Get<Button>()!;
        Assert.NotSame(_bell, copy.Image!.Sprite);
        Assert.Equal(button.Image!.Sprite, copy.Image.Sprite);

        copy.Clicked += () => Assert.Fail("It cannot be pressed.");
        // The copy lies over the button at the same place, so this click goes to the copy.
        Click();
        copy.IsInteractable = true;
        Assert.Same(_bell, copy.Image.Sprite);
    }

    [Fact]
    public void A_button_lights_up_under_the_mouse_until_something_covers_it()
    {
        var button = AddButton();
        Pointer.Hover(Middle);
        _world.Step();
        Assert.True(button.Image!.Light > 0f);
        // The light is a second, additive quad over the normal one.
        Assert.Equal([false, true], World.Current.Draw().Quads.Select(quad => quad.IsAdditive));

        // The mouse does not move; the new image on top is enough to end the hover, and half a
        // second lets the light fade out.
        AddImage("window");
        _world.Run(0.5);
        Assert.Equal(0f, button.Image.Light);
    }

    [Fact]
    public void A_toggle_tells_of_real_changes_only()
    {
        var toggle = AddButton().Object.AddComponent<Toggle>();
        var heard = new List<bool>();
        toggle.Changed += heard.Add;
        // A toggle starts off, so this changes nothing and is not told. The clicks do change it,
        // to true and then to false; the assignment between them repeats the value and stays
        // silent.
        toggle.IsOn = false;
        Click();
        toggle.IsOn = true;
        Click();

        Assert.Equal([true, false], heard);
    }

    /// <summary>
    /// Points are offsets from the centre of a 100 x 100 image, y up, one on each side of the
    /// gauge's edge. To the right, 0.3 fills from -50 to -20, so -21 shows and -19 does not. Around
    /// runs clockwise from the top: 0.05 is 18 degrees, which at height 40 reaches x = 40 * tan 18°
    /// = 13, between 10 and 20.
    /// </summary>
    [Theory]
    [InlineData(Gauge.ToRight, 0.3f, -21f, 0f, -19f, 0f)]
    [InlineData(Gauge.ToTop, 0.3f, 0f, -21f, 0f, -19f)]
    [InlineData(Gauge.ToLeft, 0.3f, 21f, 0f, 19f, 0f)]
    [InlineData(Gauge.Around, 0.05f, 10f, 40f, 20f, 40f)]
    [InlineData(Gauge.Around, 0.2f, 40f, 20f, 40f, 10f)]
    [InlineData(Gauge.Around, 0.3f, 40f, -10f, 40f, -20f)]
    [InlineData(Gauge.Around, 0.45f, 20f, -40f, 10f, -40f)]
    [InlineData(Gauge.Around, 0.7f, -40f, -20f, -40f, -10f)]
    [InlineData(Gauge.Around, 0.95f, -20f, 40f, -10f, 40f)]
    public void A_gauge_shows_its_amount(Gauge gauge, float amount, float shownX, float shownY, float hiddenX, float hiddenY)
    {
        var image = AddImage("gauge");
        image.Sprite = _bell;
        image.Gauge = gauge;
        image.Amount = amount;

        Assert.True(IsDrawnAt(shownX, shownY));
        Assert.False(IsDrawnAt(hiddenX, hiddenY));
    }

    /// <summary>
    /// Turns the offset into screen coordinates, where y points down, and tests both triangles of
    /// each quad, A B C and A C D.
    /// </summary>
    private static bool IsDrawnAt(float x, float y)
    {
        var point = new Vector2(375f + x, 667f - y);
        return World.Current.Draw().Quads.Exists(quad => Contains(quad.A, quad.B, quad.C, point) || Contains(quad.A, quad.C, quad.D, point));
    }

    /// <summary>
    /// The point is inside if it lies on the same side of all three edges, whichever way round the
    /// corners run. A point exactly on an edge counts as outside.
    /// </summary>
    private static bool Contains(Vector2 a, Vector2 b, Vector2 c, Vector2 point)
    {
        var (first, second, third) = (Side(a, b, point), Side(b, c, point), Side(c, a, point));
        return (first > 0f && second > 0f && third > 0f) || (first < 0f && second < 0f && third < 0f);
    }

    /// <summary>
    /// The cross product of the edge and the way to the point; its sign tells the side, and 0 means
    /// on the line.
    /// </summary>
    private static float Side(Vector2 a, Vector2 b, Vector2 point) => ((b.X - a.X) * (point.Y - a.Y)) - ((b.Y - a.Y) * (point.X - a.X));

    private static SceneObject LabelOf(Button button) => button.Object.Find("Label")!;

    private Image AddImage(string name)
    {
        var added = new SceneObject(name, _canvas);
        added.AddComponent<Area>().Size = new Vector2(100f);
        return added.AddComponent<Image>();
    }

    /// <summary>
    /// The label rests at height 4, from which the tests measure how it moves. It is named Label
    /// because LabelOf finds it by that name.
    /// </summary>
    private Button AddButton()
    {
        var image = AddImage("button");
        image.Sprite = _bell;
        _ = new SceneObject("Label", image.Object) { LocalPosition = new Vector2(0f, 4f) };
        return image.Object.AddComponent<Button>();
    }

    /// <summary>
    /// Press and lift fall into the same frame, and that must still count as a click.
    /// </summary>
    private void Click()
    {
        Pointer.Press(Middle);
        Pointer.Lift();
        _world.Step();
    }
}
