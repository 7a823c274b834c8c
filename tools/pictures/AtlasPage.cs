using System.Drawing;
using System.Runtime.InteropServices;
using Brindlecourt.Engine;

namespace Brindlecourt.Pictures;

/// <summary>Pictures that share one texture, each with a margin that repeats its edge.</summary>
public sealed class AtlasPage
{
    // Keeps neighbours apart also in the copy of a quarter of the size, from which figures in a room are drawn.
    private const int Margin = 4;

    // A page is read within a frame, and drags few unused pictures into memory. A picture larger than a quarter of this is alone.
    private const int MaxPixels = 1 << 19;

    private readonly IReadOnlyList<RenderedPicture> _pictures;
    private readonly Point[] _places;
    private readonly string _file;

    private AtlasPage(string folder, string atlas, IReadOnlyList<RenderedPicture> pictures)
    {
        _pictures = pictures;
        (var size, _places) = ShelfPacker.Pack(pictures.Select(picture => Around(picture.Region.Size)).ToList());
        var content = string.Join(' ', pictures.Select(picture => Path.GetFileName(picture.File)).Concat(_places.Select(place => place.ToString())));
        _file = Path.Combine(folder, $"{atlas.Replace('/', '-')}-{PictureRenderer.Hash(content)}.texture");
        Texture = new Texture(_file, size.Width, size.Height);
    }

    public Texture Texture { get; }

    public IEnumerable<(RenderedPicture Picture, Rectangle Source)> Sources => _pictures.Select((picture, i) =>
        (picture, new Rectangle(_places[i].X + Margin, _places[i].Y + Margin, picture.Region.Width, picture.Region.Height)));

    public static bool CanHold(RenderedPicture picture) =>
        Math.Max(picture.Region.Width, picture.Region.Height) + (2 * Margin) <= ShelfPacker.MaxSide;

    /// <summary>Neighbours in the given order come to stand on the same page.</summary>
    public static IEnumerable<AtlasPage> Make(string folder, string atlas, IEnumerable<RenderedPicture> pictures)
    {
        var page = new List<RenderedPicture>();
        var pixels = 0;
        foreach (var picture in pictures)
        {
            var size = Around(picture.Region.Size);
            if (size.Width * size.Height > MaxPixels / 4)
            {
                yield return new AtlasPage(folder, atlas, [picture]);
                continue;
            }

            pixels += size.Width * size.Height;
            if (pixels > MaxPixels)
            {
                yield return new AtlasPage(folder, atlas, page);
                (page, pixels) = ([], size.Width * size.Height);
            }

            page.Add(picture);
        }

        if (page.Count > 0)
        {
            yield return new AtlasPage(folder, atlas, page);
        }
    }

    /// <summary>Writes the texture unless the folder has it already.</summary>
    public void Write()
    {
        if (File.Exists(_file))
        {
            return;
        }

        var page = new uint[Texture.Width * Texture.Height];
        foreach (var (picture, source) in Sources)
        {
            var pixels = MemoryMarshal.Cast<byte, uint>(TextureFile.Read(picture.File, source.Width, source.Height).AsSpan());
            for (var y = -Margin; y < source.Height + Margin; y++)
            {
                var from = pixels.Slice(Math.Clamp(y, 0, source.Height - 1) * source.Width, source.Width);
                var to = page.AsSpan(((source.Y + y) * Texture.Width) + source.X - Margin, source.Width + (2 * Margin));
                to[..Margin].Fill(from[0]);
                from.CopyTo(to[Margin..]);
                to[^Margin..].Fill(from[^1]);
            }
        }

        TextureFile.Write(_file, Texture.Width, Texture.Height, MemoryMarshal.AsBytes(page.AsSpan()).ToArray());
    }

    private static Size Around(Size size) => new(RoundUp(size.Width + (2 * Margin)), RoundUp(size.Height + (2 * Margin)));

    private static int RoundUp(int length) => (length + Margin - 1) / Margin * Margin;
}
