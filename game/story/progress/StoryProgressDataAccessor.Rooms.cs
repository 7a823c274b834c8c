namespace Brindlecourt;

// The rooms open one after another: a room can be played once the mansion has shown the clearing of the one before.
public sealed partial class StoryProgressDataAccessor
{
    private readonly UserDataFamily<string, RoomUnlockData> _roomUnlockFlags =
        new(RoomUnlockData.GetSaveKey, static roomKey => new RoomUnlockData(roomKey));

    public bool IsRoomUnlockAnimationPlayed(string roomKey) =>
        _roomUnlockFlags.GetOrLoad(roomKey)?.IsUnlocked ?? RoomUnlockData.IsOpenFromTheStart(roomKey);

    public bool IsRoomClearAnimationPlayed(string roomKey) => _roomUnlockFlags.GetOrLoad(roomKey)?.IsCleared ?? false;

    public void SetRoomUnlockAnimationPlayed(string roomKey) =>
        SaveFileCache.SaveTogether(() => _roomUnlockFlags.GetOrCreate(roomKey).Unlock());

    public void SetRoomClearAnimationPlayed(string roomKey) =>
        SaveFileCache.SaveTogether(() => _roomUnlockFlags.GetOrCreate(roomKey).Clear());

    public bool IsRoomPlayable(RoomMasterInfo? room) =>
        room is not null && (room.OpenConditionRoomKey == "" || IsRoomClearAnimationPlayed(room.OpenConditionRoomKey));

    /// <summary>Whether the room is finished, and its clear still has rewards to hand out.</summary>
    public bool IsRoomClearDue(string roomKey) => !IsReceivedAllReward(roomKey) && IsAllRoomStoriesCleared(roomKey);

    /// <summary>Whether an opening or a clearing waits to be shown there.</summary>
    public bool NeedToGoToMansion()
    {
        var next = MasterDataAccessor.RoomMaster.InfoList.FirstOrDefault(
            room => room.OpenConditionRoomKey != "" && !IsRoomUnlockAnimationPlayed(room.RoomKey));
        return next is not null && (IsRoomPlayable(next) || IsReceivedAllReward(next.OpenConditionRoomKey));
    }
}
