using System.Buffers;
using System.Drawing;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;

namespace Brindlecourt.Engine.Desktop;

/// <summary>The graphics device's copies of our textures. A copy lives as long as somebody holds the original.</summary>
internal sealed class TextureStore(GraphicsDevice device)
{
    /// <summary>Halved twice at most: in a smaller copy the pictures of an atlas would run into each other.</summary>
    public const int SmallestLevel = 2;

    private const int Block = 1 << SmallestLevel;

    private readonly ConditionalWeakTable<Texture, Copy> _copies = [];

    public Texture2D Get(Texture texture)
    {
        if (!_copies.TryGetValue(texture, out var copy))
        {
            copy = new Copy(new Texture2D(device, texture.Width, texture.Height, mipmap: true, SurfaceFormat.Color));
            _copies.Add(texture, copy);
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

    private static void Upload(Texture texture, Copy copy, Rectangle changed)
    {
        copy.Version = texture.Version;

        // Whole blocks, so that each pixel of a smaller copy finds all that it consists of.
        var region = Rectangle.FromLTRB(
            changed.Left / Block * Block,
            changed.Top / Block * Block,
            Math.Min((changed.Right + Block - 1) / Block * Block, texture.Width),
            Math.Min((changed.Bottom + Block - 1) / Block * Block, texture.Height));
        var pixels = ArrayPool<uint>.Shared.Rent(region.Width * region.Height);
        var rows = MemoryMarshal.Cast<byte, uint>(texture.Pixels.AsSpan());
        for (var y = 0; y < region.Height; y++)
        {
            rows.Slice(((region.Top + y) * texture.Width) + region.Left, region.Width).CopyTo(pixels.AsSpan(y * region.Width));
        }

        for (var level = 0; ; level++)
        {
            copy.Texture.SetData(level, new Microsoft.Xna.Framework.Rectangle(region.X, region.Y, region.Width, region.Height), pixels, 0, region.Width * region.Height);
            if (level == SmallestLevel || level == copy.Texture.LevelCount - 1)
            {
                break;
            }

            var half = new Rectangle(region.X / 2, region.Y / 2, Math.Max(1, region.Width / 2), Math.Max(1, region.Height / 2));
            Halve(pixels, region.Size, half.Size);
            region = half;
        }

        ArrayPool<uint>.Shared.Return(pixels);
    }

    /// <summary>Each pixel becomes the mean of four, in place.</summary>
    private static void Halve(uint[] pixels, Size size, Size half)
    {
        const uint Even = 0x00FF00FF;
        const uint Rounding = 0x00020002;
        var right = size.Width > 1 ? 1 : 0;
        var below = size.Height > 1 ? size.Width : 0;
        for (var i = 0; i < half.Width * half.Height; i++)
        {
            var at = (i / half.Width * 2 * below) + (i % half.Width * 2 * right);
            var (a, b, c, d) = (pixels[at], pixels[at + right], pixels[at + below], pixels[at + below + right]);
            var even = (a & Even) + (b & Even) + (c & Even) + (d & Even) + Rounding;
            var odd = ((a >> 8) & Even) + ((b >> 8) & Even) + ((c >> 8) & Even) + ((d >> 8) & Even) + Rounding;
            pixels[i] = ((even >> 2) & Even) | (((odd >> 2) & Even) << 8);
        }
    }

    private sealed class Copy(Texture2D texture)
    {
        public Texture2D Texture => texture;

        public int Version { get; set; }
    }
}
