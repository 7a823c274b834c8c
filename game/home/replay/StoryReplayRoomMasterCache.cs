namespace Brindlecourt;

/// <summary>The rooms that the player can enter, and the stories of the one that is selected.</summary>
public sealed class StoryReplayRoomMasterCache
{
    public RoomMasterInfo? RoomMaster { get; private set; }

    public IReadOnlyList<RoomMasterInfo> PlayableRoomMasters { get; private set; } = [];

    public IReadOnlyList<StoryConditionMasterInfo> AllStoryMasters { get; private set; } = [];

    /// <summary>Those that are finished.</summary>
    public IReadOnlyList<StoryConditionMasterInfo> PlayableStoryMasters { get; private set; } = [];

    private static StoryProgressDataAccessor Progress => UserDataAccessorManager.StoryProgressDataAccessor;

    public void LoadPlayableRooms() => PlayableRoomMasters = [.. MasterDataAccessor.RoomMaster.InfoList.Where(Progress.IsRoomPlayable)];

    public void LoadPlayableStories(string roomKey)
    {
        RoomMaster = MasterDataAccessor.RoomMaster.GetInfo(roomKey);
        AllStoryMasters = MasterDataAccessor.StoryConditionMaster.GetConditions(roomKey);
        PlayableStoryMasters = [.. AllStoryMasters.Where(story => Progress.IsStoryFinished(story.StoryKey))];
    }

    public void ClearPlayableStories() => (RoomMaster, AllStoryMasters, PlayableStoryMasters) = (null, [], []);
}
