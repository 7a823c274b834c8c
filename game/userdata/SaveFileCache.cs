namespace Brindlecourt;

/// <summary>What the save file holds, in memory. A change goes into this copy and then at once into the file.</summary>
public static class SaveFileCache
{
    private static SaveEntries? _cache;

    public static SaveEntries Cache => _cache ??
        throw new InvalidOperationException($"Load the save file first: {nameof(UserDataAccessorManager.OpenSaveFile)}.");

    /// <summary>Takes everything anew from the file. When that fails, the copy stays as it is.</summary>
    public static FileSaveResult LoadCache()
    {
        var failure = SaveFile.Try(static () => _cache = SaveFile.Load());
        if (failure is null)
        {
            return FileSaveResult.Success;
        }

        CloudServicesManager.SendLog("Load Cache Fail", "info", failure.Message);
        return FileUtility.GetError(failure);
    }

    /// <summary>For whoever has just put these entries in the place of the whole file.</summary>
    public static void Replace(SaveEntries entries) => _cache = entries;

    /// <summary>As before the start of the program.</summary>
    internal static void Reset() => _cache = null;

    public static bool KeyExists(string key) => Cache.Contains(key);

    public static void Save<T>(string key, T value)
    {
        Cache.Set(key, value);
        Write(new UserDataFailedSaveData<T>(key, value));
    }

    public static void DeleteKey(string key)
    {
        Cache.Remove(key);
        Write(new UserDataFailedDeletion(key));
    }

    private static void Write(IFailedSaveApplier change)
    {
        // Behind a change that waits, everything waits: the last change of a key must be written last.
        if (!UserDataSaveResult.Failed)
        {
            if (SaveFile.Try(change.Apply) is not { } failure)
            {
                return;
            }

            UserDataSaveResult.Update(FileUtility.GetError(failure));
            CloudServicesManager.SendLog("Save Fail", "exp", failure.Message);
        }

        UserDataFailedSaveRecorder.Add(change);
    }
}
