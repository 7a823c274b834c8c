using System.Globalization;

namespace Brindlecourt;

/// <summary>Writes what went before a failure, and the failure, to a log file.</summary>
public sealed class CrashReporter
{
    public static LogFile File { get; } = new("Brindlecourt.log");

    /// <summary>A breadcrumb: something that may explain a later report.</summary>
    public void AddLog(string log) => Write(log);

    /// <summary>A report of a failure that the player could go on from.</summary>
    public void SendLog(string message) => Write($"REPORT {message}{UserId()}");

    public void SendLog(string message, string key, string value) => Write($"REPORT {message} [{key}: {value}]{UserId()}");

    /// <summary>Support finds a player by any id that this machine ever had.</summary>
    private static string UserId() => ProfileDataAccessor.GetUserIdInPlayerPreference() is { Length: > 0 } ids ? $" [user: {ids}]" : "";

    private void Write(string line)
    {
        var time = Time.Clock.GetUtcNow().ToString("yyyy-MM-dd HH:mm:ss.fff", CultureInfo.InvariantCulture);
        File.Append($"{time} {line}");
    }
}
