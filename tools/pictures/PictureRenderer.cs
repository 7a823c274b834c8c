using System.Drawing;
using System.Globalization;
using System.IO.Compression;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;
using Brindlecourt.Engine;
using SkiaSharp;
using Svg.Skia;

namespace Brindlecourt.Pictures;

/// <summary>
/// Turns drawings into pixels and keeps them, so that each is rendered once. A kept file's name tells what it was made
/// from and where its pixels lie.
/// </summary>
public sealed class PictureRenderer
{
    /// <summary>Has to change when a drawing gives other pixels, or <see cref="TextureFile"/> keeps them in another way.</summary>
    private const int Format = 1;

    // Not this assembly's own id: that changes with the engine, and rendering all again takes a minute.
    private static readonly string Code = $"{Format} {typeof(SKSvg).Module.ModuleVersionId} {typeof(SKBitmap).Module.ModuleVersionId}";

    private readonly string _folder;
    private readonly Dictionary<string, string> _kept;

    public PictureRenderer(string folder)
    {
        _folder = Directory.CreateDirectory(folder).FullName;
        _kept = Directory.EnumerateFiles(_folder, "*.texture").ToDictionary(file => Path.GetFileName(file).Split(' ')[0]);
    }

    public RenderedPicture Render(Drawing drawing, PictureSettings settings)
    {
        var isTrimmed = settings.Border.IsEmpty;
        var hash = Hash(FormattableString.Invariant($"{Code} {settings.Scale} {settings.Blur} {isTrimmed} {drawing.Key} {drawing.Markup}"));
        if (_kept.TryGetValue(hash, out var file))
        {
            var numbers = Path.GetFileNameWithoutExtension(file).Split(' ')[1..]
                .Select(word => int.Parse(word, CultureInfo.InvariantCulture)).ToArray();
            return new RenderedPicture(drawing, settings, new Rectangle(numbers[0], numbers[1], numbers[2], numbers[3]), file);
        }

        using var bitmap = Draw(drawing, settings);
        var region = FindInk(bitmap);
        if (region.IsEmpty)
        {
            return new RenderedPicture(drawing, settings, region, "");
        }

        region = isTrimmed ? region : new Rectangle(0, 0, bitmap.Width, bitmap.Height);
        file = Path.Combine(_folder, $"{hash} {region.X} {region.Y} {region.Width} {region.Height}.texture");
        var pixels = Cut(bitmap, region);
        if (drawing.IsWorn)
        {
            WornPicture.Wear(MemoryMarshal.Cast<byte, uint>(pixels.AsSpan()));
        }

        TextureFile.Write(file, region.Width, region.Height, pixels, CompressionLevel.Fastest);
        return new RenderedPicture(drawing, settings, region, file);
    }

    /// <summary>Forgets what no drawing asked for any more.</summary>
    public void KeepOnly(IEnumerable<RenderedPicture> pictures)
    {
        foreach (var file in _kept.Values.Except(pictures.Select(picture => picture.File)))
        {
            File.Delete(file);
        }
    }

    public static string Hash(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)))[..20];

    private static SKBitmap Draw(Drawing drawing, PictureSettings settings)
    {
        using var svg = new SKSvg();
        svg.FromSvg(drawing.Markup);
        var bitmap = new SKBitmap(new SKImageInfo(
            (int)MathF.Round(drawing.Size.Width * settings.Scale),
            (int)MathF.Round(drawing.Size.Height * settings.Scale),
            SKColorType.Rgba8888,
            SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        canvas.Scale(settings.Scale);
        using var filter = MakeFilter(drawing, settings.Blur);
        using var paint = new SKPaint { ImageFilter = filter };
        canvas.SaveLayer(paint);
        canvas.DrawPicture(svg.Picture, drawing.Margin, drawing.Margin);
        canvas.Restore();
        return bitmap;
    }

    /// <summary>What changes the whole drawing. A blurred one goes on beyond its edges, or they would fade.</summary>
    private static SKImageFilter? MakeFilter(Drawing drawing, float blur) => drawing.IsShadow ? SoftShadow.MakeFilter()
        : blur > 0f ? SKImageFilter.CreateBlur(blur / 2f, blur / 2f, SKShaderTileMode.Clamp, null, new SKRect(0f, 0f, drawing.Size.Width, drawing.Size.Height))
        : null;

    /// <summary>All that is not empty and one pixel around it, so that edges stay soft when the picture is scaled.</summary>
    private static Rectangle FindInk(SKBitmap bitmap)
    {
        var pixels = bitmap.GetPixelSpan();
        var (left, top, right, bottom) = (bitmap.Width, bitmap.Height, -1, -1);
        for (var y = 0; y < bitmap.Height; y++)
        {
            var row = pixels.Slice(y * bitmap.RowBytes, bitmap.Width * 4);
            var first = row.IndexOfAnyExcept((byte)0);
            if (first >= 0)
            {
                left = Math.Min(left, first / 4);
                right = Math.Max(right, row.LastIndexOfAnyExcept((byte)0) / 4);
                top = Math.Min(top, y);
                bottom = y;
            }
        }

        return right < 0 ? default : Rectangle.Intersect(
            Rectangle.FromLTRB(left - 1, top - 1, right + 2, bottom + 2),
            new Rectangle(0, 0, bitmap.Width, bitmap.Height));
    }

    private static byte[] Cut(SKBitmap bitmap, Rectangle region)
    {
        var pixels = new byte[region.Width * region.Height * 4];
        for (var y = 0; y < region.Height; y++)
        {
            bitmap.GetPixelSpan().Slice(((region.Y + y) * bitmap.RowBytes) + (region.X * 4), region.Width * 4)
                .CopyTo(pixels.AsSpan(y * region.Width * 4));
        }

        return pixels;
    }
}
