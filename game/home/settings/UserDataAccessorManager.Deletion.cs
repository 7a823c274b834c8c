namespace Brindlecourt;

public static partial class UserDataAccessorManager
{
    /// <summary>Deletes the player from this machine, with their reports and all that was logged of them.</summary>
    public static FileSaveResult DeleteUserData()
    {
        // What the store hands over again would be new to the next player.
        if (!Store.Current.Close(PurchaseDataAccessor.GrantedOrders))
        {
            return FileSaveResult.Unknown;
        }

        var failure = SaveFile.Try(static () =>
        {
            RoomCaptureCache.DeleteFiles();
            Disk.Current.DeleteFolder(UserReport.RootFolder);
            EventLog.File.Delete();
            CrashReporter.File.Delete();

            // Last: after a power cut the next start would be that of a newcomer, beside all that is left of the old player.
            Disk.Current.DeleteFolder(SaveFile.Folder);
        });
        if (failure is not null)
        {
            return FileUtility.GetError(failure);
        }

        ProfileDataAccessor.ResetUserIdInPlayerPreference();
        UseOtherData(new SaveEntries());
        return FileSaveResult.Success;
    }
}
