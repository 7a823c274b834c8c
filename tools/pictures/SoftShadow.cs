using SkiaSharp;

namespace Brindlecourt.Pictures;

/// <summary>What a thing takes of the light behind it. It is so soft that few pixels hold it.</summary>
internal static class SoftShadow
{
    /// <summary>How far it is seen beyond the thing, in design pixels.</summary>
    public const int Reach = 36;

    public const float Scale = 0.25f;

    private const float Blur = 9f;

    private static readonly SKColor Color = SKColor.Parse("#2A1238").WithAlpha(120);

    public static SKImageFilter MakeFilter() => SKImageFilter.CreateDropShadowOnly(0f, 0f, Blur, Blur, Color);
}
