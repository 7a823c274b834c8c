/*
 * Keeps the player's room choices in saved values: one for the current room, one per object for
 * its look, and one per room for the photograph flag. Reading uses GetOrLoad and falls back to a
 * default where it gives null, while writing uses GetOrCreate. A new look also marks its room as
 * modified.
 */
namespace Brindlecourt;

/// <summary>Which room the player lives in, the looks they chose for its objects, and whether its photograph is out of date.</summary>
public sealed class MyRoomDataAccessor
{
    private readonly UserDataFamily<(string RoomKey, string Name), UserDataObject<int>> _variations =
        new(GetVariationKey, static roomObject => new UserDataObject<int>(GetVariationKey(roomObject), 0));

    /// <summary>
    /// A new flag starts as true, the same answer that IsRoomModified gives when there is none, so
    /// a room without a saved flag counts as changed.
    /// </summary>
    private readonly UserDataFamily<string, FlagUserDataObject> _modifiedFlags =
        new(GetModifiedKey, static roomKey => new FlagUserDataObject(GetModifiedKey(roomKey), true));

    private readonly UserDataObject<string> _currentRoom =
        new(UserDataKey.MY_ROOM + "_CurrentRoom", MasterDataAccessor.RoomMaster.InfoList.FirstOrDefault()?.RoomKey ?? "");

    public string CurrentRoom => _currentRoom.Value;

    /// <summary>
    /// A saved key that the table does not know falls back to the first room, so the table needs at
    /// least one.
    /// </summary>
    public RoomMasterInfo CurrentOrDefaultRoomMaster =>
        MasterDataAccessor.RoomMaster.GetInfo(CurrentRoom) ?? MasterDataAccessor.RoomMaster.InfoList[0];

    public void ChangeCurrentRoom(string roomKey) => _currentRoom.Update(roomKey);

    /// <summary>False, and the first variation, for an object whose look was never chosen.</summary>
    public bool TryGetRoomObjectVariation(string roomKey, string roomObjectName, out int variationIndex)
    {
        var saved = _variations.GetOrLoad((roomKey, roomObjectName));
        variationIndex = saved?.Value ?? 0;
        return saved is not null;
    }

    public void SetRoomObjectVariation(string roomKey, string roomObjectName, int variationIndex) => SaveFileCache.SaveTogether(() =>
    {
        var variation = _variations.GetOrCreate((roomKey, roomObjectName));
        // Choosing the look already held leaves the photograph valid. A new entry starts at 0, so
        // choosing 0 for it does not mark the room either, whereas 2 does.
        if (variation.Value != variationIndex)
        {
            UpdateModifiedFlag(roomKey, true);
            variation.Update(variationIndex);
        }
    });

    /// <summary>Whether the room has changed since its photograph was taken.</summary>
    public bool IsRoomModified(string roomKey) => _modifiedFlags.GetOrLoad(roomKey)?.Value ?? true;

    public void UpdateModifiedFlag(string roomKey, bool isModified) =>
        SaveFileCache.SaveTogether(() => _modifiedFlags.GetOrCreate(roomKey).SetState(isModified));

    private static string GetVariationKey((string RoomKey, string Name) roomObject) =>
        $"{UserDataKey.MY_ROOM_OBJECT}_{roomObject.RoomKey}_{roomObject.Name}_Variation";

    private static string GetModifiedKey(string roomKey) => $"{UserDataKey.MY_ROOM_MODIFIED}_{roomKey}";
}
