namespace Brindlecourt;

/// <summary>Keeps the changes that the save file did not take, in their order, until the player has them written again.</summary>
public static class UserDataFailedSaveRecorder
{
    private static readonly Queue<IFailedSaveApplier> _failedSaveValues = [];

    public static void Add(IFailedSaveApplier applier) => _failedSaveValues.Enqueue(applier);

    /// <summary>Writes what waits. At the first failure that change and all behind it go on waiting.</summary>
    public static FileSaveResult Apply()
    {
        try
        {
            while (_failedSaveValues.TryPeek(out var applier))
            {
                applier.Apply();
                _failedSaveValues.Dequeue();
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
        _failedSaveValues.Clear();
        UserDataSaveResult.Update(FileSaveResult.Success);
    }
}
