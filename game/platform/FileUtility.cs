using System.Text;

namespace Brindlecourt;

/// <summary>
/// Writes files so that a crash, a full disk or a power cut leaves the old file or the new one under its name, never a part.
/// </summary>
public static class FileUtility
{
    public const int MAX_RETRY = 3;
    public const string TEMP_FILE_EXTENSION = ".tmp";

    // What the systems answer: no room (or none left for this user), and in use by somebody else.
    private static readonly int[] DiskFullCodes = ByMachine(windows: [39, 112], mac: [28, 69], linux: [28, 122]);
    private static readonly int[] SharingCodes = ByMachine(windows: [32, 33, 1175, 1176], mac: [16, 26, 35], linux: [11, 16, 26]);

    /// <summary>Replaces a file whole or not at all. A file in use and a full disk get a few more attempts.</summary>
    public static FileSaveResult WriteAllBytes(string path, ReadOnlySpan<byte> data)
    {
        var retryReason = FileSaveResult.Success;
        for (var retryCount = 0; ; retryCount++)
        {
            try
            {
                ReplaceFile(path, data);
                if (retryCount > 0)
                {
                    CloudServicesManager.SendLog($"SaveFile with Retry[{(int)retryReason}]", "RetryCount", $"{retryCount}");
                }

                return FileSaveResult.Success;
            }
            catch (Exception exception) when (IsDiskError(exception))
            {
                retryReason = GetError(exception);
                if (retryReason == FileSaveResult.Unknown || retryCount > MAX_RETRY)
                {
                    return retryReason;
                }
            }

            if (retryReason == FileSaveResult.DiskFull)
            {
                CacheUtility.ClearMemory();
                retryCount = Math.Max(retryCount, 2);
            }

            Disk.Current.Pause((5 * retryCount) + 1);
        }
    }

    public static FileSaveResult WriteAllTexts(string path, string text) => WriteAllBytes(path, Encoding.UTF8.GetBytes(text));

    /// <summary>One attempt. What the file held before stays under the name of the backup, if one is given.</summary>
    public static void ReplaceFile(string path, ReadOnlySpan<byte> data, string? backupPath = null)
    {
        var temporaryPath = path + TEMP_FILE_EXTENSION;
        Disk.Current.Write(temporaryPath, data);
        if (backupPath is null)
        {
            Disk.Current.Move(temporaryPath, path);
        }
        else
        {
            Disk.Current.Replace(temporaryPath, path, backupPath);
        }
    }

    /// <summary>In one step, also over a file that exists: a failure leaves both as they were.</summary>
    public static bool RenameFile(string sourcePath, string destPath)
    {
        try
        {
            Disk.Current.Move(sourcePath, destPath);
            return true;
        }
        catch (Exception exception) when (IsDiskError(exception))
        {
            return false;
        }
    }

    /// <summary>What cannot be deleted stays.</summary>
    public static void DeleteFile(string path)
    {
        try
        {
            File.Delete(path);
        }
        catch (Exception exception) when (IsDiskError(exception))
        {
            Log.Warning($"{path} cannot be deleted: {exception.Message}");
        }
    }

    /// <summary>Those of the writable folder that fit the pattern.</summary>
    public static void DeleteFiles(string pattern)
    {
        try
        {
            Array.ForEach(Directory.GetFiles(PlatformUtility.GetWritablePath(), pattern), DeleteFile);
        }
        catch (Exception exception) when (IsDiskError(exception))
        {
            Log.Warning($"The files {pattern} cannot be listed: {exception.Message}");
        }
    }

    /// <summary>Adds for the crash log whether a file is there and can be read.</summary>
    public static void CheckFileState(string path, StringBuilder text, bool deleteIfException)
    {
        if (!Disk.Current.Exists(path))
        {
            text.Append(path).Append(": NOT exists");
            return;
        }

        text.Append(path).Append(": exists, ");
        try
        {
            Disk.Current.Read(path);
            text.Append("can read, ");
        }
        catch (Exception exception) when (IsDiskError(exception))
        {
            text.Append(exception);
            if (deleteIfException)
            {
                DeleteFile(path);
            }
        }
    }

    /// <summary>Whether a failure came from the disk, and not from a mistake of ours.</summary>
    public static bool IsDiskError(Exception exception) => exception is IOException or UnauthorizedAccessException;

    public static FileSaveResult GetError(Exception exception)
    {
        // Windows wraps its code; the others hand it on as it is.
        var code = exception.HResult & 0xFFFF;
        return DiskFullCodes.Contains(code) ? FileSaveResult.DiskFull
            : SharingCodes.Contains(code) ? FileSaveResult.SharingViolation
            : FileSaveResult.Unknown;
    }

    private static int[] ByMachine(int[] windows, int[] mac, int[] linux) =>
        OperatingSystem.IsWindows() ? windows : OperatingSystem.IsMacOS() ? mac : linux;
}
