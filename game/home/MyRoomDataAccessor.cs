namespace Brindlecourt;

/// <summary>Which room the player lives in.</summary>
public sealed class MyRoomDataAccessor
{
    private readonly UserDataObject<string> _currentRoom =
        new(UserDataKey.MY_ROOM + "_CurrentRoom", MasterDataAccessor.RoomMaster.InfoList.FirstOrDefault()?.RoomKey ?? "");

    public string CurrentRoom => _currentRoom.Value;

    public RoomMasterInfo CurrentOrDefaultRoomMaster =>
        MasterDataAccessor.RoomMaster.GetInfo(CurrentRoom) ?? MasterDataAccessor.RoomMaster.InfoList[0];
}
