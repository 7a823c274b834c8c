/*
 * Paints the engine's draw lists onto a Skia surface in memory. Draw goes through the runs of a
 * list, sets clip and masks, and passes the quads on to be collected as triangles, which are drawn
 * together as long as shader and blending stay the same. Shaders are kept for each texture until
 * its version changes. The pixels can then be taken as bytes or saved as a PNG.
 */
using System.Numerics;
using Brindlecourt.Engine;
using SkiaSharp;

namespace Brindlecourt.Pictures;

/// <summary>Draws what the game would show into a picture, without a window or a graphics card.</summary>
public sealed class SkiaPainter : IDisposable
{
    /// <summary>
    /// Owned by the painter, which disposes them when a texture changes and at the end.
    /// </summary>
    private readonly Dictionary<Texture, TextureShaders> _shaders = [];
    /// <summary>
    /// This list and the next two run in parallel, with one entry for each triangle corner.
    /// DrawCollected empties them, so nothing is left over between two calls of Draw.
    /// </summary>
    private readonly List<SKPoint> _corners = [];
    private readonly List<SKPoint> _sources = [];
    private readonly List<SKColor> _colors = [];
    private readonly SKSurface _surface;

    public SkiaPainter(int width, int height) =>
        _surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));

    private SKCanvas Canvas => _surface.Canvas;

    public void Dispose()
    {
        foreach (var shaders in _shaders.Values)
        {
            shaders.Dispose();
        }

        _surface.Dispose();
    }

    /// <summary>Draws only in this part of the picture from now on, as if it were the whole.</summary>
    public void SetPart(float x, float y, float width, float height)
    {
        // Drops the shift and clip of the part before, so that parts are always measured from the
        // whole picture and not from each other.
        Canvas.RestoreToCount(1);
        Canvas.Save();
        Canvas.Translate(x, y);
        Canvas.ClipRect(new SKRect(0f, 0f, width, height));
    }

    /// <summary>
    /// Keeps to the part set last, as Skia clears only inside the clip.
    /// </summary>
    public void Clear(Color color) => Canvas.Clear(ToSkia(color));

    public void Draw(DrawList list)
    {
        foreach (var run in list.Runs)
        {
            Canvas.Save();
            if (run.Clip is { } clip)
            {
                Canvas.ClipRect(new SKRect(clip.Min.X, clip.Min.Y, clip.Max.X, clip.Max.Y));
            }

            // A masked run gets a layer of its own. Without it the masks would also cut what
            // earlier runs have drawn.
            var isMasked = run.Masking != Masking.None && run.Masks != 0;
            if (isMasked)
            {
                Canvas.SaveLayer();
            }

            Draw(list.Quads.Skip(run.Start).Take(run.Count));
            if (isMasked)
            {
                // Everything the masks cover stays, or goes, in one step.
                using var cut = new SKPaint { BlendMode = run.Masking == Masking.VisibleInside ? SKBlendMode.DstIn : SKBlendMode.DstOut };
                // The masks are gathered in a second layer, so that they act as one shape. Cutting
                // with one after the other would leave only what they have in common when
                // VisibleInside is meant.
                Canvas.SaveLayer(cut);
                // Bit i of Masks stands for mask i: 5 picks masks 0 and 2.
                foreach (var mask in list.Masks.Where((_, i) => ((run.Masks >> i) & 1) != 0))
                {
                    Draw([mask.Quad], mask.Cutoff);
                }

                // The first Restore cuts the run's layer with the gathered masks, the second lays
                // what is left onto the picture.
                Canvas.Restore();
                Canvas.Restore();
            }

            Canvas.Restore();
        }
    }

    /// <param name="cutoff">Where it is given, pixels with at least this alpha become solid, and all others empty.</param>
    public void Draw(IEnumerable<Quad> quads, float? cutoff = null)
    {
        var (last, wasAdditive) = ((SKShader?)null, false);
        foreach (var quad in quads)
        {
            var (shader, size) = GetShaders(quad.Texture).Get(quad);
            // What was collected must be drawn before the shader or blending changes, which also
            // keeps the quads in their order. At the first quad nothing is collected yet, and the
            // call does nothing.
            if (shader != last || quad.IsAdditive != wasAdditive)
            {
                DrawCollected(last, wasAdditive, cutoff);
            }

            Collect(quad, size);
            (last, wasAdditive) = (shader, quad.IsAdditive);
        }

        DrawCollected(last, wasAdditive, cutoff);
    }

    /// <summary>As a texture takes them.</summary>
    public byte[] GetPixels()
    {
        // The bytes are RGBA with colours already multiplied by alpha, as the surface was created.
        using var pixels = _surface.PeekPixels();
        return pixels.GetPixelSpan().ToArray();
    }

    public void Save(string file)
    {
        using var image = _surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        using var stream = File.Create(file);
        data.SaveTo(stream);
    }

    /// <summary>
    /// Texture coordinates from 0 to 1 become texture pixels, which Skia expects. The quad is split
    /// along A to C into two triangles, so six corners, sources and colours are added each time.
    /// </summary>
    private void Collect(in Quad quad, SKSize textureSize)
    {
        var (left, top) = (quad.UvMin.X * textureSize.Width, quad.UvMin.Y * textureSize.Height);
        var (right, bottom) = (quad.UvMax.X * textureSize.Width, quad.UvMax.Y * textureSize.Height);
        var (a, b, c, d) = (new SKPoint(left, top), new SKPoint(right, top), new SKPoint(right, bottom), new SKPoint(left, bottom));
        _sources.AddRange([a, b, c, a, c, d]);
        _corners.AddRange([ToSkia(quad.A), ToSkia(quad.B), ToSkia(quad.C), ToSkia(quad.A), ToSkia(quad.C), ToSkia(quad.D)]);
        _colors.AddRange(Enumerable.Repeat(ToSkia(quad.Color), 6));
    }

    private void DrawCollected(SKShader? shader, bool isAdditive, float? cutoff)
    {
        if (_corners.Count == 0)
        {
            return;
        }

        // At a cutoff of 0.5 the limit is 127.5: an alpha of 127 becomes 0 and 128 becomes 255.
        using var solid = cutoff is { } alpha
            ? SKColorFilter.CreateTable(Enumerable.Range(0, 256).Select(value => value >= alpha * 255f ? (byte)255 : (byte)0).ToArray())
            : null;
        using var paint = new SKPaint
        {
            Shader = shader,
            BlendMode = isAdditive ? SKBlendMode.Plus : SKBlendMode.SrcOver,
            ColorFilter = solid,
        };
        using var vertices = SKVertices.CreateCopy(SKVertexMode.Triangles, [.. _corners], [.. _sources], [.. _colors]);
        // Modulate multiplies the texture by the quad's colour, which tints it and fades it.
        Canvas.DrawVertices(vertices, SKBlendMode.Modulate, paint);
        _corners.Clear();
        _sources.Clear();
        _colors.Clear();
    }

    private TextureShaders GetShaders(Texture texture)
    {
        // A texture whose version has moved on has other contents, so its old shaders are disposed
        // and made anew.
        if (_shaders.TryGetValue(texture, out var known) && known.Version == texture.Version)
        {
            return known;
        }

        known?.Dispose();
        return _shaders[texture] = new TextureShaders(texture);
    }

    private static SKPoint ToSkia(Vector2 point) => new(point.X, point.Y);

    private static SKColor ToSkia(Color color) => (SKColor)new SKColorF(color.R, color.G, color.B, color.A);
}
