namespace Brindlecourt;

/// <summary>The crash log: breadcrumbs, and reports of failures that the player could go on from.</summary>
public sealed class CloudServicesManager
{
    public static void AddLog(string log) => Log.Info(log);

    public static void SendLog(string message) => Log.Warning(message);

    public static void SendLog(string message, string key, string value) => Log.Warning($"{message} ({key}: {value})");
}
