using System.Drawing;
using System.Numerics;
using static StbTrueTypeSharp.StbTrueType;

namespace Brindlecourt.Engine;

/// <summary>The letters of one font file, each known by its number there. Lengths are in parts of the font size.</summary>
internal sealed unsafe class FontFile
{
    // How far, in pixels, a straight line may leave the curve that it stands for.
    private const float Flatness = 0.1f;

    private readonly stbtt_fontinfo _font;
    private readonly float _unit;

    public FontFile(string file)
    {
        _font = CreateFont(File.ReadAllBytes(file), 0) ?? throw new InvalidDataException($"{file} is no TrueType font.");
        _unit = stbtt_ScaleForMappingEmToPixels(_font, 1f);
        int ascent, descent, lineGap;
        stbtt_GetFontVMetrics(_font, &ascent, &descent, &lineGap);
        Ascent = ascent * _unit;
    }

    public float Ascent { get; }

    /// <summary>0 for a letter that the font lacks.</summary>
    public int Find(int letter) => stbtt_FindGlyphIndex(_font, letter);

    public float GetAdvance(int glyph)
    {
        int advance, bearing;
        stbtt_GetGlyphHMetrics(_font, glyph, &advance, &bearing);
        return advance * _unit;
    }

    public float GetKerning(int left, int right) => stbtt_GetGlyphKernAdvance(_font, left, right) * _unit;

    /// <summary>The pixels that the letter touches, as seen from its place on the base line; y points down.</summary>
    public Rectangle GetBounds(int glyph, float size)
    {
        int left, top, right, bottom;
        stbtt_GetGlyphBitmapBox(_font, glyph, size * _unit, size * _unit, &left, &top, &right, &bottom);
        return Rectangle.FromLTRB(left, top, right, bottom);
    }

    /// <summary>Writes how much of each pixel the letter covers, its bounds' upper left corner at <paramref name="start"/>.</summary>
    public void Draw(int glyph, float size, Size bounds, Span<byte> coverage, int start, int stride)
    {
        fixed (byte* pixels = coverage[start..])
        {
            stbtt_MakeGlyphBitmap(_font, pixels, bounds.Width, bounds.Height, stride, size * _unit, size * _unit, glyph);
        }
    }

    /// <summary>Adds the letter's contour as straight lines, its place on the base line being <paramref name="origin"/>.</summary>
    public void AddContour(int glyph, float size, Vector2 origin, List<(Vector2 From, Vector2 To)> lines)
    {
        stbtt_vertex* vertices;
        var count = stbtt_GetGlyphShape(_font, glyph, &vertices);
        var scale = new Vector2(size * _unit, -size * _unit);
        var from = origin;
        for (var i = 0; i < count; i++)
        {
            var vertex = vertices[i];
            var to = origin + (new Vector2(vertex.x, vertex.y) * scale);
            if (vertex.type == STBTT_vline)
            {
                lines.Add((from, to));
            }
            else if (vertex.type == STBTT_vcurve)
            {
                AddCurve(from, origin + (new Vector2(vertex.cx, vertex.cy) * scale), to, lines);
            }

            from = to;
        }

        stbtt_FreeShape(_font, vertices);
    }

    private static void AddCurve(Vector2 from, Vector2 control, Vector2 to, List<(Vector2 From, Vector2 To)> lines)
    {
        var bend = (from - (2f * control) + to).Length() / 4f;
        var pieces = Math.Max(1, (int)MathF.Ceiling(MathF.Sqrt(bend / Flatness)));
        var last = from;
        for (var i = 1; i <= pieces; i++)
        {
            var t = (float)i / pieces;
            var next = Vector2.Lerp(Vector2.Lerp(from, control, t), Vector2.Lerp(control, to, t), t);
            lines.Add((last, next));
            last = next;
        }
    }
}
