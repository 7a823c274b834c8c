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

            TextureLevels.Halve(pixels, region.Width, region.Height, pixels);
            region = new Rectangle(region.X / 2, region.Y / 2, Math.Max(1, region.Width / 2), Math.Max(1, region.Height / 2));
        }

        ArrayPool<uint>.Shared.Return(pixels);
    }

    private sealed class Copy(Texture2D texture)
    {
        public Texture2D Texture => texture;

        public int Version { get; set; }
    }
}
