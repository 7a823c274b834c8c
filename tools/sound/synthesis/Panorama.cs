namespace Brindlecourt.Sound;

/// <summary>The places between the speakers, from -100 on the left to 100 on the right. All sound equally loud.</summary>
internal static class Panorama
{
    public static (float Left, float Right) Gains(double pan)
    {
        var angle = (Math.Clamp(pan, -100, 100) + 100) * Math.PI / 400;
        return ((float)Math.Cos(angle), (float)Math.Sin(angle));
    }
}
