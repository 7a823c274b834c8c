namespace Brindlecourt;

/// <summary>Keeps the changes that the save file did not take, in their order, until the player has them written again.</summary>
public static class UserDataFailedSaveRecorder
{
    private static RunValues ThisRun => RunState.Of<RunValues>();

    public static void Add(IFailedSaveApplier applier) => ThisRun.FailedSaveValues.Enqueue(applier);

    /// <summary>Writes what waits. At the first failure that change and all behind it go on waiting.</summary>
    public static FileSaveResult Apply()
    {
        try
        {
            // A lost file comes back whole. The older changes, one by one, would take it back to what it was before.
            if (ThisRun.FailedSaveValues.Count > 0 && !Disk.Current.Exists(SaveFile.FilePath))
            {
                SaveFile.Replace(SaveFileCache.Cache);
                ThisRun.FailedSaveValues.Clear();
            }

            while (ThisRun.FailedSaveValues.TryPeek(out var applier))
            {
                applier.Apply();
                ThisRun.FailedSaveValues.Dequeue();
            }

            UserDataSaveResult.Update(FileSaveResult.Success);
        }
        catch (Exception exception) when (FileUtility.IsDiskError(exception))
        {
            UserDataSaveResult.Update(FileUtility.GetError(exception));
        }

        return UserDataSaveResult.Result;
    }

    /// <summary>Forgets what waits: it belongs to data that are gone.</summary>
    public static void Clear()
    {
        ThisRun.FailedSaveValues.Clear();
        UserDataSaveResult.Update(FileSaveResult.Success);
    }

    private sealed class RunValues
    {
        public Queue<IFailedSaveApplier> FailedSaveValues { get; } = [];
    }
}
