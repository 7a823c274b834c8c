/*
 * Checks what World.Draw puts into its draw list: the order of sprites, groups and canvases, the
 * corners of the quads, clipping beside the screen, and masks. Tests build objects in the test
 * world, call Draw and read quads, runs or the sorted items. Screen coordinates start at the top
 * left with y down, while object positions have y up and start in the middle.
 */
using System.Numerics;

namespace Brindlecourt.Tests;

public sealed class DrawingTests : IDisposable
{
    private readonly TestWorld _world = new();
    /// <summary>
    /// 100 pixels a side, so the edges lie 50 from the centre in the corner sums below.
    /// </summary>
    private readonly Sprite _sprite = Sprite.FromPixels("tile", 100, 100, new uint[100 * 100]);

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Sprites_groups_and_canvases_share_one_order_and_the_later_one_is_on_top()
    {
        // Equal orders keep the order of creation, so "second" comes before "third". Orders inside
        // the group count only there: -900 and 900 both stay at the group's 2. On a canvas the
        // order of adding decides, not 50 and -50. A higher layer beats any order, so the -1 on
        // the UI layer comes last.
        Add("second", order: 1);
        Add("first", order: 0);
        Add("third", order: 1);
        var group = new SceneObject("group");
        group.AddComponent<SortingGroup>().SortingOrder = 2;
        Add("in group, front", order: 900, parent: group);
        Add("in group, back", order: -900, parent: group);
        var window = new SceneObject("window");
        window.AddComponent<Canvas>().SortingOrder = 3;
        Add("on canvas, below", order: 50, parent: window);
        Add("on canvas, above", order: -50, parent: window);
        Add("before the window", order: 4);
        Add("top layer", order: -1).SortingLayer = SortingLayer.UI;

        Assert.Equal(
            [
                "first", "second", "third", "in group, back", "in group, front", "on canvas, below", "on canvas, above",
                "before the window", "top layer",
            ],
            Drawn());
    }

    [Fact]
    public void A_design_pixel_is_as_large_on_a_canvas_as_in_the_world()
    {
        // One world unit is 100 design pixels, so (1, 2) here and (100, 200) on the canvas are the
        // same place. At double size the corner A is ((375 + 100 - 50) * 2, (667 - 200 - 50) * 2)
        // = (850, 834).
        Add("world", 0).Object.LocalPosition = new Vector2(1f, 2f);
        var canvas = new SceneObject("canvas").AddComponent<Canvas>();
        Add("canvas", 0, canvas.Object).Object.LocalPosition = new Vector2(100f, 200f);
        Screen.Resize(1500, 2668);
        try
        {
            var quads = World.Current.Draw().Quads;
            Assert.Equal(new Vector2((375 + 100 - 50) * 2, (667 - 200 - 50) * 2), quads[0].A);
            Assert.Equal(new Vector2((375 + 100 + 50) * 2, (667 - 200 + 50) * 2), quads[0].C);
            Assert.Equal((quads[0].A, quads[0].C), (quads[1].A, quads[1].C));
        }
        finally
        {
            // Screen is shared by the tests, so the size must be put back even when an assertion
            // fails.
            Screen.Resize(750, 1334);
        }
    }

    [Theory]
    [InlineData("<Image/>", 550, 1450)]
    [InlineData("<Overhang/><Image/>", 500, 1500)]
    [InlineData("<Image goesOn='true'/>", 0, 2000)]
    public void Beside_the_screen_only_that_shows_which_is_meant_to(string parts, float left, float right)
    {
        using var templates = new TemplateFolder();
        Templates.Make<Canvas>(templates.Write($"<Object name='Screen'><Canvas/><Object name='Surface' size='1000 100'>{parts}</Object></Object>"));
        // In a window 2000 wide, the surface of 1000 spans 500 to 1500. A plain image is cut to
        // 550 to 1450, Overhang lets all of it show, and goesOn stretches it to the whole window.
        Screen.ResizeWindow(2000, 1334);
        var list = World.Current.Draw();
        var run = Assert.Single(list.Runs);
        // A run without a clip may draw on the whole window. What can be seen is the overlap of
        // the clip and the quads' outermost edges.
        var clip = run.Clip ?? new Rect(0f, 0f, 2000f, 1334f);
        Assert.Equal(
            (left, right),
            (MathF.Max(clip.X, list.Quads.Min(quad => MathF.Min(quad.A.X, quad.C.X))),
                MathF.Min(clip.X + clip.Width, list.Quads.Max(quad => MathF.Max(quad.A.X, quad.C.X)))));
    }

    [Fact]
    public void Masks_count_within_their_range()
    {
        Add("hidden without a mask", 0).Masking = Masking.VisibleInside;
        Add("inside", 10).Masking = Masking.VisibleInside;
        Add("outside", 11).Masking = Masking.VisibleOutside;
        Add("outside, out of range", 12).Masking = Masking.VisibleOutside;
        var mask = new SceneObject("mask").AddComponent<SpriteMask>();
        mask.Sprite = _sprite;
        // The range includes both ends, 10 and 11. The sprite at 0 has no mask to be inside of and
        // is not drawn at all; the one at 12 has none to be outside of and is drawn like an
        // unmasked one. The two between carry the mask as bit 1.
        mask.SetRange(SortingLayer.Default, 10, SortingLayer.Default, 11);

        var runs = World.Current.Draw().Runs;
        Assert.Equal(
            [(Masking.VisibleInside, 1ul), (Masking.VisibleOutside, 1ul), (Masking.None, 0ul)],
            runs.Select(run => (run.Masking, run.Masks)));
    }

    [Fact]
    public void A_scene_at_rest_is_drawn_without_allocating()
    {
        for (var i = 0; i < 50; i++)
        {
            // Orders repeat from 0 to 6, so drawing order differs from the order of creation and
            // sorting has work to do.
            Add("sprite", i % 7);
        }

        Assert.Equal(0, _world.MeasureBytesAtRest());
    }

    private SpriteRenderer Add(string name, int order, SceneObject? parent = null)
    {
        var renderer = new SceneObject(name, parent).AddComponent<SpriteRenderer>();
        renderer.Sprite = _sprite;
        renderer.SortingOrder = order;
        return renderer;
    }

    /// <summary>
    /// The order is filled by Draw, so it has to be called before the names are read.
    /// </summary>
    private static IEnumerable<string> Drawn()
    {
        World.Current.Draw();
        return World.Current.DrawList.Order.Items.Select(item => item.Visual.Object.Name);
    }
}
