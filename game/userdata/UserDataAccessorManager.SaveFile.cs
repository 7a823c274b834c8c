using System.Text;

namespace Brindlecourt;

/// <summary>The save file as a whole: opened at the start, sent as a backup, replaced.</summary>
public static partial class UserDataAccessorManager
{
    /// <summary>
    /// Other data have taken the place of the player's. Accessors that were kept, and values that were followed, are outdated.
    /// </summary>
    public static event Action? DataReplaced
    {
        add => ThisRun.DataReplaced += value;
        remove => ThisRun.DataReplaced -= value;
    }

    /// <summary>
    /// Comes before the first accessor. After anything but success there are no saved values to work with, but there may be
    /// progress on the disk: tell the player, and call again.
    /// </summary>
    public static FileSaveResult OpenSaveFile()
    {
        if (!SaveFile.Claim())
        {
            return FileSaveResult.SharingViolation;
        }

        CheckBrokenFile();
        LoadBackupIfNeeded();
        var result = SaveFileCache.LoadCache();

        // Texts about an earlier failure were read in the machine's language.
        MasterDataAccessor.ClearCache();
        return result;
    }

    public static void CheckBrokenFile() => SaveFile.SetAsideIfBroken(SaveFile.FilePath);

    public static void LoadBackupIfNeeded()
    {
        if (Disk.Current.Exists(SaveFile.FilePath))
        {
            return;
        }

        SaveFile.SetAsideIfBroken(SaveFile.BackupPath);
        if (Disk.Current.Exists(SaveFile.BackupPath)
            && SaveFile.Try(static () => Disk.Current.Move(SaveFile.BackupPath, SaveFile.FilePath)) is null)
        {
            CloudServicesManager.SendLog("Restore Backup Save File");
        }
    }

    /// <summary>Everything that is saved, as text. Nothing when it cannot be read, or when changes cannot be written.</summary>
    public static string? GetUserDataJson()
    {
        var text = "";
        var isComplete = UserDataFailedSaveRecorder.Apply() == FileSaveResult.Success
            && SaveFile.Try(() => text = Encoding.UTF8.GetString(SaveFile.Read(SaveFile.FilePath).ToBytes())) is null;
        return isComplete ? text : null;
    }

    /// <summary>Puts another text in the place of everything that is saved. After a failure all is as it was.</summary>
    public static FileSaveResult SaveUserDataJson(string userDataJson)
    {
        SaveEntries entries;
        try
        {
            entries = SaveEntries.Parse(Encoding.UTF8.GetBytes(userDataJson));
        }
        catch (InvalidDataException)
        {
            return FileSaveResult.FailToSerialize;
        }

        if (SaveFile.Try(() => SaveFile.Replace(entries)) is { } failure)
        {
            return FileUtility.GetError(failure);
        }

        UseOtherData(entries);
        return FileSaveResult.Success;
    }

    /// <summary>For the time after corrections by <see cref="UserSaveDataModifier"/>.</summary>
    public static FileSaveResult ReloadAccessors()
    {
        var result = SaveFileCache.LoadCache();
        if (result == FileSaveResult.Success)
        {
            ForgetOldData();
        }

        return result;
    }

    private static void UseOtherData(SaveEntries entries)
    {
        // What still waits to be written belongs to the old data.
        UserDataFailedSaveRecorder.Clear();
        SaveFileCache.Replace(entries);
        ForgetOldData();
    }

    private static void ForgetOldData()
    {
        ResetAccessors();
        ThisRun.DataReplaced?.Invoke();
    }
}
