namespace Brindlecourt;

/// <summary>What the save file holds, in memory. A change goes into this copy and then at once into the file.</summary>
public static class SaveFileCache
{
    public static SaveEntries Cache => ThisRun.Cache ??
        throw new InvalidOperationException($"Load the save file first: {nameof(UserDataAccessorManager.OpenSaveFile)}.");

    public static bool IsLoaded => ThisRun.Cache is not null;

    private static RunValues ThisRun => RunState.Of<RunValues>();

    /// <summary>Takes everything anew from the file. When that fails, the copy stays as it is.</summary>
    public static FileSaveResult LoadCache()
    {
        var failure = SaveFile.Try(static () => ThisRun.Cache = SaveFile.Load());
        if (failure is null)
        {
            return FileSaveResult.Success;
        }

        CloudServicesManager.SendLog("Load Cache Fail", "info", failure.Message);
        return FileUtility.GetError(failure);
    }

    /// <summary>Call it when these entries have replaced the whole file.</summary>
    public static void Replace(SaveEntries entries) => ThisRun.Cache = entries;

    public static bool KeyExists(string key) => Cache.Contains(key);

    public static void Save<T>(string key, T value) => Change(entries => entries.Set(key, value));

    public static void DeleteKey(string key) => Change(entries => entries.Remove(key));

    /// <summary>
    /// Brings all that a step saves into the file in one write. A new player has two hundred values, and on many machines each
    /// write waits for the disk longer than a frame lasts.
    /// </summary>
    /// <remarks>A program that is killed has saved all of it or nothing.</remarks>
    public static T SaveTogether<T>(Func<T> step)
    {
        if (ThisRun.IsGathering)
        {
            return step();
        }

        ThisRun.IsGathering = true;
        try
        {
            return step();
        }
        finally
        {
            ThisRun.IsGathering = false;
            var gathered = ThisRun.Gathered;
            ThisRun.Gathered = null;
            if (gathered is not null)
            {
                Write(new UserDataFailedSaveData(gathered));
            }
        }
    }

    /// <inheritdoc cref="SaveTogether{T}"/>
    public static void SaveTogether(Action step) => SaveTogether(() =>
    {
        step();
        return true;
    });

    private static void Change(Action<SaveEntries> change)
    {
        change(Cache);
        if (ThisRun.IsGathering)
        {
            ThisRun.Gathered += change;
        }
        else
        {
            Write(new UserDataFailedSaveData(change));
        }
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

    private sealed class RunValues
    {
        public SaveEntries? Cache { get; set; }

        public bool IsGathering { get; set; }

        public Action<SaveEntries>? Gathered { get; set; }
    }
}
