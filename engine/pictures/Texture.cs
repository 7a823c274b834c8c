using System.Drawing;

namespace Brindlecourt.Engine;

/// <summary>
/// Pixels that can be drawn: premultiplied RGBA, row 0 at the top. A texture that stands in a file is read when
/// somebody first asks for its pixels.
/// </summary>
public sealed class Texture
{
    private readonly Lock _loading = new();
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

    public byte[] Pixels => _pixels ?? Load();

    /// <summary>Reads the file unless that is done. Any thread may call it ahead of the first use.</summary>
    public byte[] Load()
    {
        lock (_loading)
        {
            return _pixels ??= TextureFile.Read(_file!, Width, Height);
        }
    }

    /// <summary>Frees the memory of a texture that can be read again from its file.</summary>
    public void Unload()
    {
        lock (_loading)
        {
            if (_file != null)
            {
                _pixels = null;
            }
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
