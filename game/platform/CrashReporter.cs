using System.Globalization;

namespace Brindlecourt;

/// <summary>Writes what went before a failure, and the failure, to a log file that never grows beyond two parts.</summary>
public sealed class CrashReporter
{
    private const long PartBytes = 512 * 1024;

    private readonly Lock _gate = new();

    public static string FilePath => Path.Combine(PlatformUtility.GetWritablePath(), "Logs", "Brindlecourt.log");

    /// <summary>What the full file is called when a new one begins.</summary>
    public static string OldFilePath => FilePath + ".old";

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
        lock (_gate)
        {
            try
            {
                Directory.CreateDirectory(Path.GetDirectoryName(FilePath)!);
                if (new FileInfo(FilePath) is { Exists: true, Length: > PartBytes } full)
                {
                    full.MoveTo(OldFilePath, overwrite: true);
                }

                File.AppendAllText(FilePath, $"{time} {line}{Environment.NewLine}");
            }
            catch (Exception exception) when (FileUtility.IsDiskError(exception))
            {
                // A log that cannot be written must not be what ends the game.
            }
        }
    }
}
