namespace Brindlecourt.App;

/// <summary>The window opens as it was closed.</summary>
internal static class WindowMemory
{
    private const string WidthKey = "WindowWidth";
    private const string HeightKey = "WindowHeight";
    private const string IsMaximizedKey = "IsWindowMaximized";

    /// <summary>Null before the first visit.</summary>
    public static WindowShape? Read() => PlayerPreferences.Get(WidthKey, 0) is > 0 and var width
        ? new WindowShape(width, PlayerPreferences.Get(HeightKey, width), PlayerPreferences.Get(IsMaximizedKey, false))
        : null;

    public static void Write(WindowShape shape)
    {
        PlayerPreferences.Set(WidthKey, shape.Width);
        PlayerPreferences.Set(HeightKey, shape.Height);
        PlayerPreferences.Set(IsMaximizedKey, shape.IsMaximized);
    }
}
