using System.Numerics;

namespace Brindlecourt.Engine;

/// <summary>Makes faded copies of pictures, for what is out of use or not yet restored.</summary>
public static class WornPicture
{
    /// <summary>Behind the key of a picture, for the worn copy that is packed with it.</summary>
    public const string Ending = "_worn";

    private const float Saturation = 0.4f;
    private const float DustShare = 0.25f;

    private static readonly Vector3 Dust = new(0x7A, 0x6E, 0x8C);
    private static readonly Vector3 Brightness = new(0.299f, 0.587f, 0.114f);

    /// <param name="strength">How worn it looks, up to 1.</param>
    /// <param name="saturation">How much of its colour is left when it is wholly worn.</param>
    public static Sprite Make(Sprite sprite, float strength = 1f, float saturation = Saturation)
    {
        var pixels = sprite.GetPixels();
        Wear(pixels, strength, saturation);
        var (width, height) = ((int)MathF.Round(sprite.Size.X * sprite.Scale), (int)MathF.Round(sprite.Size.Y * sprite.Scale));
        var made = Sprite.FromPixels(sprite.Name, width, height, pixels, sprite.Scale);
        return new Sprite(made.Name, made.Texture, made.Source, sprite.Size, sprite.Scale) { Pivot = sprite.Pivot, Border = sprite.Border };
    }

    public static void Wear(Span<uint> pixels, float strength = 1f, float saturation = Saturation)
    {
        foreach (ref var pixel in pixels)
        {
            pixel = Fade(pixel, strength, saturation);
        }
    }

    /// <summary>The colours are premultiplied, so there is as much dust as there is picture.</summary>
    private static uint Fade(uint pixel, float strength, float saturation)
    {
        var alpha = pixel >> 24;
        var color = new Vector3(pixel & 0xFF, (pixel >> 8) & 0xFF, (pixel >> 16) & 0xFF);
        var worn = Vector3.Lerp(new Vector3(Vector3.Dot(color, Brightness)), color, saturation);
        worn = Vector3.Lerp(worn, Dust * (alpha / 255f), DustShare);
        var mixed = Vector3.Lerp(color, worn, strength) + new Vector3(0.5f);
        return (alpha << 24) | ((uint)mixed.Z << 16) | ((uint)mixed.Y << 8) | (uint)mixed.X;
    }
}
