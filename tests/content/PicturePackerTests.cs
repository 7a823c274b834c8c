using System.Drawing;
using System.Numerics;
using Brindlecourt.Pictures;

namespace Brindlecourt.Tests;

public sealed class PicturePackerTests : IDisposable
{
    private const uint Red = 0xFF0000FF;

    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("pictures");

    private string Source => Path.Combine(_folder.FullName, "source");

    private string Output => Path.Combine(_folder.FullName, "output");

    public void Dispose() => _folder.Delete(recursive: true);

    [Fact]
    public void A_sprite_keeps_its_place_and_size_without_its_empty_margins()
    {
        Draw("ui/dot", """<rect x="10" y="4" width="6" height="2" fill="#F00"/>""");
        Draw("ui/panel", """<rect x="10" y="4" width="6" height="2" fill="#F00"/>""");
        Write("pictures.txt", "ui/panel  border 1 2 3 4  scale 1  pivot 0 1");

        var sprites = PackAll();
        var dot = sprites["ui/dot"];
        Assert.Equal(new Vector2(20, 10), dot.Size);
        Assert.Equal(new Size(14, 6), dot.Source.Size);
        Assert.Equal((-0.005f, -0.015f, 0.065f, 0.015f), Round(dot.Min, dot.Max));

        // 40 x 20 pixels, the lowest row first: the bar covers 20 to 31 from the left and 8 to 11 from below.
        var red = dot.GetPixels().Index().Where(pixel => pixel.Item == Red).Select(pixel => (X: pixel.Index % 40, Y: pixel.Index / 40)).ToList();
        Assert.Equal((20, 8, 31, 11, 48), (red.Min(p => p.X), red.Min(p => p.Y), red.Max(p => p.X), red.Max(p => p.Y), red.Count));

        // A picture that is stretched keeps its margins, or its borders would no longer fit.
        var panel = sprites["ui/panel"];
        Assert.Equal((new Size(20, 10), new Border(1, 2, 3, 4)), (panel.Source.Size, panel.Border));
        Assert.Equal((0, -0.1f, 0.2f, 0), Round(panel.Min, panel.Max));
    }

    [Fact]
    public void The_edge_of_a_sprite_is_repeated_around_it()
    {
        Draw("ui/red", """<rect width="20" height="10" fill="#F00"/>""");
        Draw("ui/blue", """<rect width="20" height="10" fill="#00F"/>""");

        var red = PackAll()["ui/red"];
        var (texture, source) = (red.Texture, red.Source);
        source.Inflate(4, 4);
        for (var y = source.Top; y < source.Bottom; y++)
        {
            for (var x = source.Left; x < source.Right; x++)
            {
                Assert.Equal(Red, BitConverter.ToUInt32(texture.Pixels, ((y * texture.Width) + x) * 4));
            }
        }
    }

    [Fact]
    public void Packing_again_draws_only_what_changed()
    {
        Draw("ui/red", """<rect width="20" height="10" fill="#F00"/>""");
        Draw("ui/blue", """<rect width="20" height="10" fill="#00F"/>""");
        PackAll();
        var kept = Directory.GetFiles(Output + ".rendered");

        Draw("ui/blue", """<rect width="20" height="10" fill="#F00"/>""");
        Assert.Equal(Red, PackAll()["ui/blue"].GetPixels()[0]);
        Assert.Single(Directory.GetFiles(Output + ".rendered").Except(kept));
        Assert.Equal(2, Directory.GetFiles(Output + ".rendered").Length);
        Assert.Single(Directory.GetFiles(Output, "*.texture"));
    }

    [Fact]
    public void A_shadow_lies_where_its_picture_does_and_reaches_softly_beyond_it()
    {
        Draw("room/vase", """<rect x="5" width="10" height="10" fill="#F00"/>""");
        Write("pictures.txt", "room/*  shadow  outline");

        var sprites = PackAll();
        var (vase, shadow) = (sprites["room/vase"], sprites["room/vase_shadow"]);
        Assert.InRange(Vector2.Distance(vase.Min + vase.Max, shadow.Min + shadow.Max), 0f, 0.03f);
        Assert.InRange(shadow.Max.X - vase.Max.X, 0.1f, 0.4f);
        var strengths = shadow.GetPixels().Select(static pixel => pixel >> 24).ToList();
        Assert.InRange(strengths.Max(), 10u, 120u);
        Assert.Equal(0u, strengths[0]);
    }

    [Fact]
    public void A_tile_can_ask_to_be_packed_turned_as_well()
    {
        Draw("board/rim", """<rect width="10" height="5" fill="#F00"/>""", "data-turns=\"90\"", 10);

        // The upper half turned clockwise is the right half.
        var turned = PackAll()["board/rim_90"].GetPixels();
        Assert.Equal((0u, Red), (turned[0], turned[19]));
    }

    [Fact]
    public void A_drawing_in_red_can_ask_for_all_colours_and_take_in_other_pictures()
    {
        foreach (var color in new[] { "red", "green", "yellow", "blue", "purple", "pink" })
        {
            Draw($"piece/{color}", $"""
                <defs><linearGradient id="s"><stop stop-color="{(color == "blue" ? "#F00" : "#FFF")}"/></linearGradient><path id="p" d="M0 0 H2 V2 H0 Z"/></defs>
                <use href="#p" fill="url(#s)"/>
                """);
        }

        Draw("block/box", """
            <defs><linearGradient id="s"><stop stop-color="#F4353A"/></linearGradient></defs>
            <rect id="box" width="20" height="10" fill="url(#s)"/><use id="mark" href="../piece/red.svg" transform="translate(0 8)"/>
            """, "data-colors=\"all\"");

        Draw("goal/box", """<use href="../block/box.svg#box" data-color="blue"/><use href="../block/box.svg#mark" data-color="blue"/>""");

        // Blue, with the blue piece in its lower left corner.
        var sprites = PackAll();
        Assert.Equal(13, sprites.Count);
        foreach (var name in new[] { "block/box_blue", "goal/box" })
        {
            var pixels = sprites[name].GetPixels();
            Assert.Equal((Red, 0xFFF7952E), (pixels[0], pixels[^1]));
        }
    }

    [Fact]
    public void A_figure_stands_on_its_first_free_joint_and_each_part_is_a_sprite_in_its_place()
    {
        Draw("chara/a", """
            <defs><linearGradient id="red"><stop stop-color="#F00"/></linearGradient></defs>
            <g id="hat-tall" data-parent="body" data-pivot="8 4"><rect x="6" width="4" height="4" fill="url(#red)"/></g>
            <g id="hat-flat" data-parent="body" data-pivot="8 4" display="none"><rect x="6" y="2" width="4" height="2"/></g>
            <g id="body" data-pivot="9 8"><rect x="6" y="4" width="4" height="4"/></g>
            """);

        PackAll();
        var figure = Assert.Single(PictureIndex.Read(Output).Figures);
        Assert.Equal(
            [("hat-tall", "body", new Vector2(-2, 4), true), ("hat-flat", "body", new Vector2(-2, 4), false), ("body", null, new Vector2(-1, 0), true)],
            figure.Parts.Select(part => (part.Name, part.Parent, part.Pivot, part.IsShown)));

        // With an empty pixel around it: from 4 left of the middle to it, from 4 to 8 above the ground.
        Assert.Equal((-0.045f, 0.035f, 0.005f, 0.085f), Round(figure.Parts[0].Sprite.Min, figure.Parts[0].Sprite.Max));
    }

    [Theory]
    [InlineData(2, """<text>a</text>""", "<text> is not allowed")]
    [InlineData(2, """<g><filter id="f"/></g>""", "<filter> is not allowed")]
    [InlineData(2, """<rect width="9" height="9" fill="url(#gone)"/>""", "'url(#gone)' leads nowhere")]
    [InlineData(2, """<use href="#gone"/>""", "'#gone' leads nowhere")]
    [InlineData(2, """<use href="gone.svg"/>""", "'gone.svg' leads nowhere")]
    [InlineData(2, """<use href="a.svg#gone"/>""", "'a.svg#gone' leads nowhere")]
    [InlineData(1, """<rect width="9" height="9" opacity="0"/>""", "'ui/a' shows nothing")]
    [InlineData(3, """<g>""", "'g' start tag on line 2")]
    [InlineData(2, """<g data-pivot="0 0" id="arm" data-parent="bdoy"/>""", "There is no part 'bdoy'")]
    [InlineData(2, """<g data-pivot="0 0" id="a" data-parent="b"/><g data-pivot="0 0" id="b" data-parent="a"/>""", "or it hangs on this one")]
    [InlineData(2, """<g data-pivot="0 0" id="arm"/><g id="leg"/>""", "data-pivot takes 2 numbers")]
    [InlineData(2, """<g data-pivot="0 0" id="a"><path id="p" d=""/></g><g data-pivot="0 0" id="b"><use href="#p"/></g>""", "'#p' leads nowhere")]
    public void A_picture_that_cannot_be_used_is_refused_with_its_line(int line, string drawing, string advice)
    {
        Draw("ui/a", drawing);

        var problem = PicturePacker.Pack(Source, Output)[0];
        Assert.Contains(advice, problem.Advice);
        Assert.Equal((Path.Combine(Source, "ui", "a.svg"), line), (problem.File, problem.Line));
    }

    [Theory]
    [InlineData("ui/b border 1 2 3 4", "No picture is called 'ui/b'. Nearest: ui/a.")]
    [InlineData("ui/a boarder 1 2 3 4", "'boarder' says nothing here")]
    [InlineData("ui/a scale big", "'big' is no number")]
    public void A_setting_that_means_nothing_is_refused(string line, string advice)
    {
        Draw("ui/a", """<rect width="9" height="9"/>""");
        Write("pictures.txt", $"# settings\n{line}");

        var problem = Assert.Single(PicturePacker.Pack(Source, Output));
        Assert.StartsWith(advice, problem.Advice);
        Assert.Equal(2, problem.Line);
    }

    private void Draw(string key, string drawing, string attributes = "", int width = 20) => Write(
        key + ".svg",
        $"""
        <svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="10" viewBox="0 0 {width} 10" {attributes}>
        {drawing}
        </svg>
        """);

    private void Write(string file, string text)
    {
        var path = Path.Combine(Source, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    private Dictionary<string, Sprite> PackAll()
    {
        Directory.CreateDirectory(Output);
        Assert.Empty(PicturePacker.Pack(Source, Output));
        return PictureIndex.Read(Output).Sprites.ToDictionary(sprite => sprite.Name);
    }

    private static (float, float, float, float) Round(Vector2 min, Vector2 max) =>
        (MathF.Round(min.X, 4), MathF.Round(min.Y, 4), MathF.Round(max.X, 4), MathF.Round(max.Y, 4));
}
