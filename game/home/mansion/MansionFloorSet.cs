namespace Brindlecourt;

/// <summary>The floors that stand, and the windows of the rooms in them.</summary>
public sealed class MansionFloorSet
{
    private readonly Dictionary<string, MansionFloor> _floors = [];
    private readonly Dictionary<string, (MansionFloor Floor, MansionFloorRoom Window)> _rooms = [];

    public IEnumerable<MansionFloorRoom> Windows => _rooms.Values.Select(static room => room.Window);

    private static StoryProgressDataAccessor Progress => UserDataAccessorManager.StoryProgressDataAccessor;

    public bool IsLoaded(string address) => _floors.ContainsKey(address);

    public MansionFloorRoom? FindWindow(string roomKey) => _rooms.GetValueOrDefault(roomKey).Window;

    public MansionFloor? FindFloor(string roomKey) => _rooms.GetValueOrDefault(roomKey).Floor;

    public void Add(string address, MansionFloor floor)
    {
        floor.Initialize();
        _floors.Add(address, floor);
        foreach (var window in floor.AllRooms)
        {
            _rooms.TryAdd(window.RoomKey, (floor, window));
        }
    }

    public void UnLoadAllFloors()
    {
        foreach (var floor in _floors.Values)
        {
            floor.Object.Destroy();
        }

        _floors.Clear();
        _rooms.Clear();
    }

    /// <summary>Shows each room as the player has seen it last.</summary>
    public void UpdateFloorState()
    {
        foreach (var (roomKey, (floor, _)) in _rooms)
        {
            floor.UpdateState(roomKey, MasterDataAccessor.RoomMaster.GetInfo(roomKey) is null ? MansionFloor.State.Closed
                : Progress.IsRoomClearAnimationPlayed(roomKey) ? MansionFloor.State.Cleared
                : Progress.IsRoomUnlockAnimationPlayed(roomKey) ? MansionFloor.State.Opened
                : MansionFloor.State.Closed);
        }
    }
}
