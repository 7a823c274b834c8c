namespace Brindlecourt;

/// <summary>Whether the game server asks for a newer program than this one.</summary>
public static class ForceUpdateVersion
{
    private static readonly ApplicationVersion _currentVersion = new(DeviceInfo.ApplicationVersion);

    private static ApplicationVersion _forceUpdateVersion = new("0.0.0");

    public static bool RequireUpdateApplication => _currentVersion < _forceUpdateVersion;

    /// <summary>With each answer of the server that names a version; a later one may ask for less.</summary>
    public static void UpdateForceUpdateVersion(string version) => _forceUpdateVersion = new ApplicationVersion(version);
}
