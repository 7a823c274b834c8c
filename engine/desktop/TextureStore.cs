using System.Buffers;
using System.Drawing;
using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;

namespace Brindlecourt.Engine.Desktop;

/// <summary>The graphics device's copies of our textures. A copy lives until <see cref="TextureMemory"/> lets the original go.</summary>
internal sealed class TextureStore : IDisposable
{
    /// <summary>Halved twice at most: in a smaller copy the pictures of an atlas would run into each other.</summary>
    public const int SmallestLevel = 2;

    private const int Block = 1 << SmallestLevel;

    private readonly GraphicsDevice _device;
    private readonly Dictionary<Texture, Copy> _copies = [];

    public TextureStore(GraphicsDevice device)
    {
        _device = device;
        TextureMemory.Freed += Free;
    }

    public Texture2D Get(Texture texture)
    {
        if (!_copies.TryGetValue(texture, out var copy))
        {
            copy = new Copy(new Texture2D(_device, texture.Width, texture.Height, mipmap: true, SurfaceFormat.Color));
            _copies.Add(texture, copy);
            TextureMemory.Use(texture);
            texture.TakeChangedRegion();
            Upload(texture, copy, new Rectangle(0, 0, texture.Width, texture.Height));
            texture.Unload();
        }
        else if (copy.Version != texture.Version)
        {
            Upload(texture, copy, texture.TakeChangedRegion());
        }

        return copy.Texture;
    }

    public void Dispose()
    {
        TextureMemory.Freed -= Free;
        _copies.Keys.ToList().ForEach(Free);
    }

    private void Free(Texture texture)
    {
        if (_copies.Remove(texture, out var copy))
        {
            copy.Texture.Dispose();
        }
    }

    private static void Upload(Texture texture, Copy copy, Rectangle changed)
    {
        copy.Version = texture.Version;

        // Whole rows, which need no copy of their own, and whole blocks of them, so that each pixel of a smaller level finds all
        // that it consists of.
        var top = changed.Top / Block * Block;
        var (width, height) = (texture.Width, Math.Min((changed.Bottom + Block - 1) / Block * Block, texture.Height) - top);
        var (start, length) = (top * width * 4, width * height * 4);
        copy.Texture.SetData(0, new Microsoft.Xna.Framework.Rectangle(0, top, width, height), texture.Pixels, start, length);

        ReadOnlySpan<uint> larger = MemoryMarshal.Cast<byte, uint>(texture.Pixels.AsSpan(start, length));
        var pixels = ArrayPool<uint>.Shared.Rent(Math.Max(1, larger.Length / 2));
        for (var level = 1; level <= SmallestLevel && level < copy.Texture.LevelCount; level++)
        {
            TextureLevels.Halve(larger, width, height, pixels);
            (top, width, height) = (top / 2, Math.Max(1, width / 2), Math.Max(1, height / 2));
            copy.Texture.SetData(level, new Microsoft.Xna.Framework.Rectangle(0, top, width, height), pixels, 0, width * height);
            larger = pixels;
        }

        ArrayPool<uint>.Shared.Return(pixels);
    }

    private sealed class Copy(Texture2D texture)
    {
        public Texture2D Texture => texture;

        public int Version { get; set; }
    }
}
