using System.Collections;

namespace Brindlecourt;

/// <summary>Holds the rooms that a story walks into, for it does not wait for them when it gets there.</summary>
public sealed class StoryRoomTemplateCache : IDisposable
{
    private readonly AssetLoadCache<SceneObject> _operationCache = new();

    public IEnumerator LoadCacheRoutine(IEnumerable<StoryBodyMasterInfo> rows)
    {
        var loads = rows.Where(row => row.Body.Contains(StoryGotoRoomCommand.CommandTag, StringComparison.Ordinal))
            .SelectMany(row => StoryCommandParser.Parse(row.Body).OfType<StoryGotoRoomCommand>())
            .Select(command => MasterDataAccessor.RoomMaster.GetInfo(command.RoomKey))
            .OfType<RoomMasterInfo>()
            .Select(room => _operationCache.GetOrLoadCache(room.AssetAddress))
            .ToList();
        foreach (var handle in loads)
        {
            yield return handle;
        }
    }

    public void Dispose() => _operationCache.RemoveAll();
}
