namespace Brindlecourt.Engine;

/// <summary>How large the window is while it is not maximised, and whether it is.</summary>
public readonly record struct WindowShape(int Width, int Height, bool IsMaximized = false)
{
    private const float ShareOfDisplay = 0.9f;
    private const float WideShape = 16f / 9f;
    private const float PortraitShape = Screen.DesignWidth / Screen.DesignHeight;

    /// <summary>As wide as the display allows, or as the portrait screen on a display that stands upright.</summary>
    public static WindowShape FirstOn(int displayWidth, int displayHeight)
    {
        var height = displayHeight * ShareOfDisplay;
        var width = MathF.Min(displayWidth * ShareOfDisplay, height * (displayWidth > displayHeight ? WideShape : PortraitShape));
        return new WindowShape((int)width, (int)height);
    }

    /// <summary>The same again, unless it comes from a larger display.</summary>
    public WindowShape FitOn(int displayWidth, int displayHeight) =>
        Width <= displayWidth && Height <= displayHeight ? this : FirstOn(displayWidth, displayHeight) with { IsMaximized = IsMaximized };
}
