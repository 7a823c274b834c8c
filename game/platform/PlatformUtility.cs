namespace Brindlecourt;

/// <summary>What the game asks of the machine that it runs on.</summary>
public static class PlatformUtility
{
    private static string _writablePath =
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "Brindlecourt");

    /// <summary>The folder of everything that is downloaded or saved.</summary>
    public static string GetWritablePath() => _writablePath;

    internal static void SetWritablePath(string path) => _writablePath = path;
}
