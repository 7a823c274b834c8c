namespace Brindlecourt;

/// <summary>How much work goes into each picture. The program's loop follows these values; the window stays as it is.</summary>
public static class DisplaySettings
{
    /// <summary>The share of the screen's pixels, in each direction, that is drawn.</summary>
    public static float Resolution { get; set; } = 1f;

    public static int TargetFrameRate
    {
        get => Screen.FrameRate;
        set => Screen.FrameRate = value;
    }
}
