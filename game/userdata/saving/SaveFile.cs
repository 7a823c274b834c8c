namespace Brindlecourt;

/// <summary>
/// The one file of all progress, in a folder of its own, and its backup copy: the state before the latest write. At every moment
/// at least one of them is whole.
/// </summary>
public static class SaveFile
{
    private const int MostRetries = 6;

    public static string Folder => Path.Combine(PlatformUtility.GetWritablePath(), "Save");

    public static string FilePath => Path.Combine(Folder, "UserData.json");

    public static string BackupPath => FilePath + ".bac";

    /// <summary>Once <see cref="Claim"/> has succeeded.</summary>
    public static bool IsClaimed => ThisRun.Claim is not null;

    private static RunValues ThisRun => RunState.Of<RunValues>();

    /// <summary>False while the game runs a second time: two players of one file would undo each other's steps.</summary>
    public static bool Claim()
    {
        // A game that was killed a moment ago takes up to a second to let go.
        for (var retryCount = 0; retryCount < 20; retryCount++)
        {
            try
            {
                ThisRun.Claim ??= Disk.Current.Claim(Folder + ".lock");
                return true;
            }
            catch (Exception exception) when (FileUtility.IsDiskError(exception))
            {
                if (FileUtility.GetError(exception) != FileSaveResult.SharingViolation)
                {
                    return true;
                }
            }

            Disk.Current.Pause(50);
        }

        return false;
    }

    /// <summary>Empty only when there is no backup either: to start over beside one would end in writing over it.</summary>
    public static SaveEntries Load() =>
        Disk.Current.Exists(FilePath) ? Read(FilePath)
        : Disk.Current.Exists(BackupPath) ? Read(BackupPath)
        : new SaveEntries();

    public static SaveEntries Read(string path) => SaveEntries.Parse(Disk.Current.Read(path));

    /// <summary>One attempt to write a change into what the file holds.</summary>
    public static void Change(Action<SaveEntries> change) => Rewrite(entries =>
    {
        // A file that was lost in the middle of the game comes back with everything that the game knows.
        entries ??= SaveFileCache.Cache.Copy();
        change(entries);
        return entries;
    });

    /// <summary>One attempt to put other data in the place of everything.</summary>
    public static void Replace(SaveEntries entries) => Rewrite(_ => entries);

    /// <summary>Moves a file that does not decode out of the way; nothing is deleted. One that cannot be read may be whole, and stays.</summary>
    public static void SetAsideIfBroken(string path)
    {
        if (Disk.Current.Exists(path) && Try(() => Read(path)) is InvalidDataException fault)
        {
            CloudServicesManager.SendLog("Save File Broken", "exp", fault.Message);
            Try(() => SetAside(path));
        }
    }

    /// <summary>Repeats a step that fails, with pauses of 81 ms in all.</summary>
    /// <returns>The last failure, or null when the step succeeded.</returns>
    public static Exception? Try(Action step)
    {
        for (var retryCount = 0; ; retryCount++)
        {
            try
            {
                step();
                return null;
            }
            catch (Exception exception) when (exception is InvalidDataException || FileUtility.IsDiskError(exception))
            {
                CloudServicesManager.AddLog($"Save Error[${retryCount}]: {exception}");
                if (retryCount == MostRetries)
                {
                    return exception;
                }

                if (retryCount == 0 && FileUtility.GetError(exception) == FileSaveResult.DiskFull)
                {
                    CacheUtility.ClearMemory();
                    continue;
                }
            }

            Disk.Current.Pause((retryCount * 5) + 1);
        }
    }

    private static void Rewrite(Func<SaveEntries?, SaveEntries> renew)
    {
        SaveEntries? old = null;
        if (Disk.Current.Exists(FilePath))
        {
            try
            {
                old = Read(FilePath);
            }
            catch (InvalidDataException)
            {
                SetAside(FilePath);
            }
        }

        // Only what could be read becomes the backup.
        FileUtility.ReplaceFile(FilePath, renew(old).ToBytes(), old is null ? null : BackupPath);
    }

    private static void SetAside(string path) => Disk.Current.Move(path, $"{path}.{ServerTime.UnixTimeNow}.broken");

    private sealed class RunValues : IDisposable
    {
        public IDisposable? Claim { get; set; }

        public void Dispose() => Claim?.Dispose();
    }
}
