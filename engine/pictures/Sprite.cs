using System.Drawing;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Brindlecourt.Engine;

/// <summary>
/// A picture with a name, a size and a pivot. Its texture holds only the part that is not empty;
/// sizes count as if nothing were missing.
/// </summary>
public sealed class Sprite
{
    /// <summary>Design pixels in one unit of the world.</summary>
    public const float PixelsPerUnit = 100f;

    /// <summary>Behind the key of a picture, for the soft shadow that is packed with it.</summary>
    public const string ShadowEnding = "_shadow";

    public Sprite(string name, Texture texture, Rectangle source, Vector2 size, float scale = 1f)
    {
        Name = name;
        Texture = texture;
        Source = source;
        Size = size;
        Scale = scale;
    }

    /// <summary>Such as "piece/red".</summary>
    public string Name { get; }

    public Texture Texture { get; }

    /// <summary>The drawn part, in pixels of the texture.</summary>
    public Rectangle Source { get; }

    /// <summary>Width and height in design pixels.</summary>
    public Vector2 Size { get; }

    /// <summary>Pixels of the texture for each design pixel.</summary>
    public float Scale { get; }

    /// <summary>From the picture's upper left corner to that of the drawn part, in pixels of the texture.</summary>
    public Point Offset { get; init; }

    /// <summary>The point that stands on the object's place: (0, 0) is the lower left corner, (1, 1) the upper right one.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f);

    public Border Border { get; init; }

    /// <summary>Corners around what it shows, in units of the world from the pivot; only for pictures that are touched.</summary>
    public Vector2[] Outline { get; init; } = [];

    public Vector2 UvMin => new((float)Source.Left / Texture.Width, (float)Source.Top / Texture.Height);

    public Vector2 UvMax => new((float)Source.Right / Texture.Width, (float)Source.Bottom / Texture.Height);

    /// <summary>The lower left corner of the drawn part as seen from the pivot, in units of the world.</summary>
    public Vector2 Min => new Vector2(Offset.X / Scale, Size.Y - ((Offset.Y + Source.Height) / Scale)) / PixelsPerUnit - PivotPlace;

    /// <summary>The upper right corner of the drawn part as seen from the pivot, in units of the world.</summary>
    public Vector2 Max => Min + (new Vector2(Source.Width, Source.Height) / (Scale * PixelsPerUnit));

    private Vector2 PivotPlace => Size * Pivot / PixelsPerUnit;

    /// <summary>Makes a sprite from premultiplied pixels whose first row is the lowest.</summary>
    /// <param name="scale">How many of the pixels make one design pixel.</param>
    public static Sprite FromPixels(string name, int width, int height, ReadOnlySpan<uint> pixels, float scale = 1f)
    {
        var texture = new Texture(width, height);
        var rows = MemoryMarshal.Cast<byte, uint>(texture.Pixels.AsSpan());
        for (var y = 0; y < height; y++)
        {
            pixels.Slice(y * width, width).CopyTo(rows[((height - 1 - y) * width)..]);
        }

        return FromTexture(name, texture, scale);
    }

    /// <summary>All of a texture, such as a photograph.</summary>
    /// <inheritdoc cref="FromPixels"/>
    public static Sprite FromTexture(string name, Texture texture, float scale = 1f) =>
        new(name, texture, new Rectangle(0, 0, texture.Width, texture.Height), new Vector2(texture.Width, texture.Height) / scale, scale);

    /// <summary>
    /// The whole picture as premultiplied pixels, the lowest row first, <see cref="Size"/> x <see cref="Scale"/> of them.
    /// </summary>
    public uint[] GetPixels()
    {
        var width = (int)MathF.Round(Size.X * Scale);
        var height = (int)MathF.Round(Size.Y * Scale);
        var pixels = new uint[width * height];
        var drawn = new uint[Source.Width * Source.Height];
        Texture.CopyTo(Source, drawn);
        for (var y = 0; y < Source.Height; y++)
        {
            drawn.AsSpan(y * Source.Width, Source.Width).CopyTo(pixels.AsSpan(((height - 1 - Offset.Y - y) * width) + Offset.X));
        }

        return pixels;
    }

    public override string ToString() => Name;
}
