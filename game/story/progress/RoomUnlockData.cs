namespace Brindlecourt;

/// <summary>What the mansion has shown of a room: nothing yet, its opening, or its clearing.</summary>
public sealed class RoomUnlockData : UserDataObject<int>
{
    private const int LOCKED = 0;
    private const int UNLOCKED = 1;
    private const int CLEARED = 2;

    public RoomUnlockData(string roomKey)
        : base(GetSaveKey(roomKey), LOCKED)
    {
        if (IsOpenFromTheStart(roomKey))
        {
            Unlock();
        }
    }

    public bool IsUnlocked => Value >= UNLOCKED;

    public bool IsCleared => Value >= CLEARED;

    public static string GetSaveKey(string roomKey) => $"{UserDataKey.ROOM_UNLOCK}_{roomKey}";

    public static bool IsOpenFromTheStart(string roomKey) =>
        MasterDataAccessor.RoomMaster.GetInfo(roomKey) is { OpenConditionRoomKey: "" };

    public void Unlock()
    {
        if (Value == LOCKED)
        {
            Update(UNLOCKED);
        }
    }

    public void Clear() => Update(CLEARED);
}
