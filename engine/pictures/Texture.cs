using System.Buffers;
using System.Drawing;
using System.Runtime.InteropServices;

namespace Brindlecourt.Engine;

/// <summary>
/// Pixels that can be drawn: premultiplied RGBA, row 0 at the top. A texture that stands in a file is read when
/// somebody first asks for its pixels; the window never does, it takes them from the file piece by piece.
/// </summary>
public sealed class Texture
{
    private readonly string? _file;
    private byte[]? _pixels;
    private Rectangle _changedRegion;

    public Texture(int width, int height, byte[]? pixels = null)
    {
        if (pixels != null && pixels.Length != width * height * 4)
        {
            throw new ArgumentException($"{width} x {height} pixels take {width * height * 4} bytes, not {pixels.Length}.", nameof(pixels));
        }

        Width = width;
        Height = height;
        _pixels = pixels ?? new byte[width * height * 4];
    }

    /// <summary>A texture that <see cref="TextureFile"/> wrote.</summary>
    public Texture(string file, int width, int height)
    {
        _file = file;
        Width = width;
        Height = height;
    }

    public string? File => _file;

    public int Width { get; }

    public int Height { get; }

    /// <summary>Rises whenever pixels change.</summary>
    public int Version { get; private set; }

    public byte[] Pixels => _pixels ??= TextureFile.Read(_file!, Width, Height);

    /// <summary>Copies a region, row after row. Of a file only what that takes is read, and nothing is kept.</summary>
    public void CopyTo(Rectangle region, Span<uint> pixels)
    {
        var all = _pixels;
        var top = all is null ? region.Top - (region.Top % TextureFile.RowsPerBand(Width)) : 0;
        var length = (region.Bottom - top) * Width * 4;
        var rows = all ?? ArrayPool<byte>.Shared.Rent(length);
        if (all is null)
        {
            TextureFile.ReadRows(_file!, Width, Height, top, rows.AsMemory(0, length));
        }

        for (var y = 0; y < region.Height; y++)
        {
            MemoryMarshal.Cast<byte, uint>(rows.AsSpan()).Slice(((region.Top - top + y) * Width) + region.Left, region.Width)
                .CopyTo(pixels[(y * region.Width)..]);
        }

        if (all is null)
        {
            ArrayPool<byte>.Shared.Return(rows);
        }
    }

    /// <summary>Frees the memory of a texture that can be read again from its file.</summary>
    public void Unload()
    {
        if (_file != null)
        {
            _pixels = null;
        }
    }

    /// <summary>Called after writing into <see cref="Pixels"/>.</summary>
    public void MarkChanged(Rectangle region)
    {
        _changedRegion = _changedRegion.IsEmpty ? region : Rectangle.Union(_changedRegion, region);
        Version++;
    }

    /// <summary>What changed since the last call. For the one renderer that keeps a copy of the pixels.</summary>
    public Rectangle TakeChangedRegion()
    {
        var region = _changedRegion;
        _changedRegion = default;
        return region;
    }
}
