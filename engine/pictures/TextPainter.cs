/*
 * Draws the letters that a TextLayout has placed as textured quads, outline passes first and the
 * fill last, so that it covers them. Each public call first settles the glyph density in Sharpen,
 * then runs the private Draw once for each pass. That density is kept between calls, so two texts
 * of different scale drawn in turn through one TextPainter would never settle on their own.
 */
using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>Draws a laid out text as sharp as the screen.</summary>
public sealed class TextPainter
{
    private float _pixelsPerDesignPixel;
    private float _lastAsked;

    /// <param name="area">The area that the text was arranged for.</param>
    public void Draw(Painter painter, TextLayout layout, Rect area, Color color, TextOutline outline = default)
    {
        Sharpen(painter.PixelsPerDesignPixel);
        if (outline.Width > 0f)
        {
            var lineColor = outline.Color with { A = outline.Color.A * color.A };
            if (outline.Drop > 0f)
            {
                Draw(painter, layout, area with { Y = area.Y - (outline.Drop * painter.DesignPixel) }, lineColor, outline.Width);
            }

            Draw(painter, layout, area, lineColor, outline.Width);
        }

        Draw(painter, layout, area, color, 0f);
    }

    /// <summary>A text that swells or shrinks keeps its pixels until it rests: new ones for each frame would cost too much.</summary>
    private void Sharpen(float asked)
    {
        // A density is taken over once it is asked for twice running: 2, 2.1, 2.2, 2.2 switches to
        // 2.2 at the fourth call.
        if (asked == _lastAsked || _pixelsPerDesignPixel == 0f)
        {
            _pixelsPerDesignPixel = _pixelsPerDesignPixel == 0f ? Screen.PixelsPerDesignPixel : asked;
        }

        _lastAsked = asked;
    }

    private void Draw(Painter painter, TextLayout layout, Rect area, Color color, float outline)
    {
        var pixel = painter.DesignPixel / _pixelsPerDesignPixel;
        foreach (var letter in layout.Letters)
        {
            var glyph = letter.Font.GetGlyph(letter.Letter, letter.Size * _pixelsPerDesignPixel, outline * _pixelsPerDesignPixel);
            if (glyph.Texture is not { } texture)
            {
                continue;
            }

            // Places count down from the area's top while y rises on the target, hence the minus
            // signs.
            var corner = new Vector2(area.X, area.Y + area.Height)
                + (new Vector2(letter.Place.X, -letter.Place.Y) * painter.DesignPixel)
                + (new Vector2(glyph.Offset.X, -glyph.Offset.Y) * pixel);
            var size = glyph.Size * pixel;
            // A letter's own colour counts only in the fill, and still fades with the text's
            // alpha.
            var shown = outline == 0f && letter.Color is { } own ? own with { A = own.A * color.A } : color;
            painter.DrawQuad(texture, new Rect(corner.X, corner.Y - size.Y, size.X, size.Y), glyph.UvMin, glyph.UvMax, shown);
        }
    }
}
