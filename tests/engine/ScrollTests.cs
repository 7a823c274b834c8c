/*
 * Drives a list of rows inside a scroll area by code, finger and wheel, and checks which rows
 * exist and where they stand. The constructor builds the view while it is inactive and then
 * switches it on. RowShown names a row by its index, so Shown and HeightOf can tell rows apart by
 * name. Reset sets the number of rows, input goes through Pointer, and positions settle as the
 * world steps.
 */
using System.Numerics;

namespace Brindlecourt.Tests;

public sealed class ScrollTests : IDisposable
{
    private static readonly Vector2 Middle = new(375f, 667f);

    private readonly TestWorld _world = new();
    private readonly SceneObject _view = new("view", new SceneObject("canvas").AddComponent<Canvas>().Object);
    private readonly ScrollArea _scroll;
    private readonly ListView _list;
    /// <summary>
    /// Read whenever an odd row is shown, so a change applies to rows that come into sight later.
    /// </summary>
    private float _oddHeight = 100f;

    /// <summary>Rows of 100 in a view of 500.</summary>
    public ScrollTests()
    {
        // Inactive first, so that the components are created once their fields are set.
        _view.SetActive(false);
        _view.AddComponent<Area>().Size = new Vector2(300f, 500f);
        _scroll = _view.AddComponent<ScrollArea>();
        _scroll.Content = new SceneObject("content", _view).AddComponent<Area>();
        _list = _view.AddComponent<ListView>();
        _list.ScrollArea = _scroll;
        _list.RowTemplate = new SceneObject("row", _scroll.Content.Object).AddComponent<Area>();
        _list.RowShown += (row, index) =>
        {
            row.Name = $"{index}";
            row.Area!.Size = new Vector2(300f, index % 2 == 1 ? _oddHeight : 100f);
        };
        _view.SetActive(true);
    }

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Only_rows_in_sight_exist_and_serve_again()
    {
        _list.Reset(1000);
        Assert.Equal("0 1 2 3 4", Shown());

        _list.ScrollTo(500, seconds: 0.5f);
        _world.Run(0.6);
        Assert.Equal("498 499 500 501 502", Shown());
        // ScrollTo brings the row to the middle of the view, with two rows on either side.
        Assert.Equal(0f, HeightOf(500));

        // Zero is the far end of the list.
        _scroll.NormalizedPosition = Vector2.Zero;
        _world.Step();
        Assert.Equal("995 996 997 998 999", Shown());
        // The template counts as a child too, so with five rows in sight there are at least 6; up
        // to two spare rows may remain.
        Assert.InRange(_scroll.Content.Object.Children.Count, 6, 8);

        _list.Reset(2);
        _world.Step();
        // Two rows do not fill the view, so they hang from its top edge at 250, which puts the
        // middle of the first at 200.
        Assert.Equal(("0 1", 200f), (Shown(), HeightOf(0)));
        _list.Remove(0);
        Assert.Equal(("1", 200f), (Shown(), HeightOf(1)));
    }

    [Fact]
    public void Rows_of_unknown_height_do_not_make_the_list_jump()
    {
        _list.Reset(100);
        _scroll.Offset = new Vector2(0f, 5000f);
        _world.Step();
        _oddHeight = 260f;
        Pointer.Press(Middle + new Vector2(0f, 20f));
        _world.Step();
        Pointer.Move(Middle);
        _world.Step();
        for (var i = 1; i <= 100; i++)
        {
            var row = _list.ShownRows.ElementAt(1);
            var before = row.Position.Y;
            // The finger goes down by 20, so earlier rows enter at the top, the odd ones with a
            // height of 260 instead of the 100 seen so far. The row in sight must still follow by
            // 20 pixels, which are 0.2 units.
            Pointer.Move(Middle - new Vector2(0f, 20f * i));
            _world.Step();
            Assert.Equal(-0.2f, row.Position.Y - before, 3);
        }
    }

    [Fact]
    public void A_flick_glides_on_and_an_end_gives_way_a_little()
    {
        _list.Reset(1000);
        Flick(40f);
        var offset = _scroll.Offset.Y;
        _world.Run(0.3);
        Assert.InRange(_scroll.Offset.Y, offset + 100f, offset + 1000f);

        _scroll.Offset = Vector2.Zero;
        Flick(-40f);
        // The finger went 160 past the start, but the content follows by less than that.
        Assert.InRange(_scroll.Offset.Y, -119f, -60f);
        _world.Run(1.5);
        Assert.Equal(0f, _scroll.Offset.Y);
    }

    [Fact]
    public void The_wheel_scrolls_and_its_turns_add_up()
    {
        _list.Reset(1000);
        for (var i = 0; i < 3; i++)
        {
            Pointer.Scroll(Middle, new Vector2(0f, -1f));
            _world.Step();
        }

        _world.Run(0.3);
        // Three turns of 120 each. A turn that replaced the glide under way instead of adding to
        // it would end short of 360.
        Assert.Equal(360f, _scroll.Offset.Y, 2);
    }

    private string Shown() => string.Join(' ', _list.ShownRows.Select(row => row.Name));

    /// <summary>In design pixels from the middle of the view.</summary>
    private float HeightOf(int row) => MathF.Round(_list.ShownRows.Single(shown => shown.Name == $"{row}").Position.Y * 100f);

    /// <summary>
    /// The finger is still moving in the last frame before it lifts, which gives the glide its
    /// speed. A positive step pushes the content up, towards later rows.
    /// </summary>
    private void Flick(float step)
    {
        Pointer.Press(Middle);
        for (var i = 1; i <= 4; i++)
        {
            Pointer.Move(Middle + new Vector2(0f, step * i));
            _world.Step();
        }

        Pointer.Lift();
        _world.Step();
    }
}
