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

        // The server lets this player in no more, so the save goes whatever else must stay. It goes last: after a power cut the next
        // start would be that of a newcomer, beside all that is left of the old player.
        Action[] traces =
        [
            RoomCaptureCache.DeleteFiles, static () => Disk.Current.DeleteFolder(UserReport.RootFolder), EventLog.File.Delete, CrashReporter.File.Delete,
        ];
        var leftover = traces.Select(SaveFile.Try).ToList().Find(static failure => failure is not null);
        if (SaveFile.Try(static () => Disk.Current.DeleteFolder(SaveFile.Folder)) is { } failure)
        {
            return FileUtility.GetError(failure);
        }

        ProfileDataAccessor.ResetUserIdInPlayerPreference();
        PlayerPreferences.DeleteKey(AdUnit.NextFilmKey);
        UseOtherData(new SaveEntries());
        return leftover is null ? FileSaveResult.Success : FileUtility.GetError(leftover);
    }
}
