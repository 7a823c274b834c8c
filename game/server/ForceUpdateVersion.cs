namespace Brindlecourt;

/// <summary>Whether the game server asks for a newer program than this one.</summary>
public static class ForceUpdateVersion
{
    private static readonly ApplicationVersion _currentVersion = new(DeviceInfo.ApplicationVersion);

    public static bool RequireUpdateApplication => _currentVersion < ThisRun.ForceUpdateVersion;

    private static RunValues ThisRun => RunState.Of<RunValues>();

    /// <summary>With each answer of the server that names a version; a later one may ask for less.</summary>
    public static void UpdateForceUpdateVersion(string version) => ThisRun.ForceUpdateVersion = new ApplicationVersion(version);

    private sealed class RunValues
    {
        public ApplicationVersion ForceUpdateVersion { get; set; } = new("0.0.0");
    }
}
