/*
 * Keeps room templates by asset address in a cache that belongs to the current RunState. The
 * static methods all reach it through Instance, so callers hold no reference of their own.
 */
namespace Brindlecourt;

/// <summary>The rooms that are loaded, or on their way.</summary>
public sealed class RoomTemplateCache
{
    private readonly AssetLoadCache<SceneObject> _cache = new();

    public static AssetLoadCache<SceneObject> Instance => RunState.Of<RoomTemplateCache>()._cache;

    public static AssetHandle<SceneObject> GetOrLoadCache(RoomMasterInfo room) => Instance.GetOrLoadCache(room.AssetAddress);

    public static void UnLoad(RoomMasterInfo? room)
    {
        // RoomLoader passes on the result of a lookup by key, which may be null.
        if (room is not null)
        {
            Instance.Remove(room.AssetAddress);
        }
    }

    public static void Clear() => Instance.RemoveAll();
}
