/*
 * Draws small lists of quads with SkiaPainter on a canvas of 8 by 8 pixels and compares two pixels
 * of the saved picture. Cover builds a quad over the whole canvas, a test gathers such quads into
 * runs with a clip or a mask, and Paint draws, saves and decodes them.
 */
using System.Numerics;
using Brindlecourt.Pictures;
using SkiaSharp;

namespace Brindlecourt.Tests;

public sealed class SkiaPainterTests
{
    private static readonly Texture White = new(1, 1, [255, 255, 255, 255]);

    // Half covered on the left, solid on the right.
    private static readonly Texture Mask = new(2, 1, [128, 128, 128, 128, 255, 255, 255, 255]);

    [Fact]
    public void Quads_are_tinted_laid_over_each_other_and_added()
    {
        var list = new DrawList();
        list.Quads.Add(Cover(White, new Color(1, 0, 0)));
        list.Quads.Add(Cover(White, new Color(0, 0, 1, 0.2f)));
        list.Quads.Add(Cover(White, new Color(0, 1, 0, 0.2f)) with { IsAdditive = true });
        // The clip covers the left half only, so the right pixel stays transparent. On the left,
        // blue at 0.2 over red gives cc0033, and the added green puts 0.2 * 255 = 33 hex on top.
        list.Runs.Add(new DrawRun(0, 3, new Rect(0, 0, 4, 8), Masking.None, 0));

        Assert.Equal(("#ffcc3333", "#00000000"), Paint(list));
    }

    /// <summary>
    /// The left half of the mask covers 128 / 255, about 0.5: below a cutoff of 0.7, above one of
    /// 0.3.
    /// </summary>
    [Theory]
    [InlineData(Masking.VisibleInside, 0.7f, "#00000000", "#ffff0000")]
    [InlineData(Masking.VisibleInside, 0.3f, "#ffff0000", "#ffff0000")]
    [InlineData(Masking.VisibleOutside, 0.7f, "#ffff0000", "#00000000")]
    public void A_mask_shows_or_hides_from_its_cutoff_on(Masking masking, float cutoff, string left, string right)
    {
        var list = new DrawList();
        list.Quads.Add(Cover(White, new Color(1, 0, 0)));
        list.Masks.Add(new DrawMask(Cover(Mask, Color.White), cutoff));
        list.Runs.Add(new DrawRun(0, 1, null, masking, 1));

        Assert.Equal((left, right), Paint(list));
    }

    private static Quad Cover(Texture texture, Color color) => new()
    {
        Texture = texture,
        A = new Vector2(0, 0),
        B = new Vector2(8, 0),
        C = new Vector2(8, 8),
        D = new Vector2(0, 8),
        UvMax = Vector2.One,
        Color = color,
    };

    /// <summary>Answers a colour from the left and one from the right.</summary>
    private static (string Left, string Right) Paint(DrawList list)
    {
        var file = Path.GetTempFileName();
        try
        {
            // Both are disposed at the end of the try block, before the file is deleted.
            using var painter = new SkiaPainter(8, 8);
            painter.Draw(list);
            painter.Save(file);
            using var picture = SKBitmap.Decode(file);
            // Columns 0 and 7 lie far from the middle, where clip and mask change.
            return (picture.GetPixel(0, 4).ToString(), picture.GetPixel(7, 4).ToString());
        }
        finally
        {
            File.Delete(file);
        }
    }
}
