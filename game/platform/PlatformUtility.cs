namespace Brindlecourt;

/// <summary>What the game asks of the machine that it runs on.</summary>
public static class PlatformUtility
{
    private const string FolderVariable = "BRINDLECOURT_DATA";

    private static string? _writablePath;

    /// <summary>The folder below which everything lies that is saved or downloaded.</summary>
    public static string GetWritablePath() => _writablePath ??= FindWritablePath();

    /// <summary>Moves that folder, before anything is read from it.</summary>
    public static void SetWritablePath(string path) => _writablePath = path;

    private static string FindWritablePath()
    {
        var asked = Environment.GetEnvironmentVariable(FolderVariable);
        return string.IsNullOrEmpty(asked)
            ? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "Brindlecourt")
            : Path.GetFullPath(asked);
    }
}
