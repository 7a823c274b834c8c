namespace Brindlecourt;

/// <summary>The addresses that rooms need.</summary>
public static partial class AssetDownloadManager
{
    /// <summary>Of the rooms that the player can enter, and of one that is about to open.</summary>
    public static IEnumerable<string> GetDownloadAddressesForTitle()
    {
        var progress = UserDataAccessorManager.StoryProgressDataAccessor;
        return MasterDataAccessor.RoomMaster.InfoList
            .Where(room => progress.IsRoomPlayable(room)
                || (room.OpenConditionRoomKey.Length > 0 && progress.IsReceivedAllReward(room.OpenConditionRoomKey)))
            .SelectMany(GetDownloadAddressesForRoom)
            .Distinct();
    }

    public static IEnumerable<string> GetDownloadAddressesForRoom(RoomMasterInfo room) => room.DownloadCharacterKeys
        .Select(MasterDataAccessor.CharacterMaster.GetInfoByDictionary)
        .OfType<CharacterMasterInfo>()
        .Select(static character => character.StoryAssetAddress)
        .Concat(room.DownloadBgmAddresses)
        .Append(room.AssetAddress)
        .Append(room.MansionAssetAddress)
        .Distinct();
}
