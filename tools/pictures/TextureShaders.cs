/*
 * Turns one texture into Skia shaders of several sizes and hands each quad the one that suits its
 * scale. Get works out a level, takes copies from the enumerator only until that level exists, and
 * keeps their shaders for later calls. The shaders belong to this object, so none may be used
 * after Dispose.
 */
using System.Numerics;
using Brindlecourt.Engine;
using SkiaSharp;

namespace Brindlecourt.Pictures;

/// <summary>A texture and its smaller copies, of which each quad is drawn with the one that fits its size.</summary>
internal sealed class TextureShaders(Texture texture) : IDisposable
{
    private readonly List<(SKShader Shader, SKSize Size)> _levels = [];
    private readonly IEnumerator<(int Width, int Height, byte[] Pixels)> _copies =
        TextureLevels.Make(texture).Prepend((texture.Width, texture.Height, texture.Pixels)).GetEnumerator();

    public int Version { get; } = texture.Version;

    public void Dispose()
    {
        _copies.Dispose();
        foreach (var (shader, _) in _levels)
        {
            shader.Dispose();
        }
    }

    public (SKShader Shader, SKSize Size) Get(in Quad quad)
    {
        var pixels = (quad.UvMax - quad.UvMin) * new Vector2(texture.Width, texture.Height);
        // Texture pixels per unit drawn, along AB and along AD. The smaller ratio wins, so a quad
        // squeezed one way keeps its detail the other way: ratios of 4 and 2 give 2, hence level
        // 1.
        var shrinking = MathF.Min(MathF.Abs(pixels.X) / Vector2.Distance(quad.A, quad.B), MathF.Abs(pixels.Y) / Vector2.Distance(quad.A, quad.D));
        var level = float.IsFinite(shrinking) ? Math.Max(0, (int)MathF.Round(MathF.Log2(shrinking))) : 0;
        while (_levels.Count <= level && _copies.MoveNext())
        {
            var (width, height, copy) = _copies.Current;
            using var image = SKImage.FromPixelCopy(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul), copy);
            var shader = image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear));
            _levels.Add((shader, new SKSize(width, height)));
        }

        // Once the copies run out, the last one serves for greater levels too.
        return _levels[Math.Min(level, _levels.Count - 1)];
    }
}
