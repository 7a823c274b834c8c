using System.Collections;

namespace Brindlecourt;

/// <summary>The room behind a replay, as it stood before one of its stories. Every object has its first look, and nothing is saved.</summary>
public sealed class StoryReplayRoom : Behaviour
{
    [FromTemplate] private SceneObject _roomRoot = null!;

    private string _roomKey = "";
    private Routine? _loadRoutine;

    public RoomAssetView? Room { get; private set; }

    /// <summary>Builds the selected room. A build that is under way is given up, and never calls back.</summary>
    /// <param name="storyKey">With a key that is none of the room's, all its stories have happened.</param>
    /// <param name="visitor">The story of another room that walks in here, and finds what it leaves.</param>
    public Routine PrepareStory(StoryReplayRoomMasterCache masterCache, string storyKey, Action? onLoaded = null, string visitor = "")
    {
        var told = masterCache.AllStoryMasters.Select(story => story.StoryKey).TakeWhile(key => key != storyKey).Append(visitor).ToHashSet();
        _loadRoutine?.Stop();
        return _loadRoutine = StartRoutine(LoadRoom(masterCache.RoomMaster!, told, onLoaded));
    }

    public void UpdateRoomObject(StoryConditionMasterInfo story)
    {
        Room?.RemoveDirtyObject(story.RemoveObject);
        Room?.AddDirtyObject(story.AddDirty);
        Room?.PlaceRoomObject(story.AddObject);
    }

    public IEnumerator ControlCharacter(StoryRoomCharacterCommand order)
    {
        // Right behind a [goto], the room that is meant is still being built.
        if (_loadRoutine is { IsRunning: true })
        {
            yield return _loadRoutine;
        }

        Room?.ControlCharacter(order, RoomCharacterPopup.PaddingFlag.None);
    }

    protected override void OnDestroyed() => RoomTemplateCache.Clear();

    private IEnumerator LoadRoom(RoomMasterInfo room, HashSet<string> toldStories, Action? onLoaded)
    {
        var handle = RoomLoader.LoadRoomAsync(room);
        yield return handle;
        UnLoadRoomIfNeeded(room.RoomKey);
        if (handle.Result is { } template)
        {
            (Room, _roomKey) = (template.Copy(_roomRoot).Get<RoomAssetView>()!, room.RoomKey);
            Room.Initialize();
            Room.ActivateAllDirtyObjects();
            RoomLoader.Dress(Room, room, toldStories.Contains);
            foreach (var name in Room.AllRoomObjectNames)
            {
                Room.ChangeRoomObjectVariation(name, 0);
            }
        }

        onLoaded?.Invoke();
    }

    private void UnLoadRoomIfNeeded(string nextRoomKey)
    {
        Room?.Object.Destroy();
        if (_roomKey != nextRoomKey)
        {
            RoomLoader.UnLoadRoom(_roomKey);
        }

        (Room, _roomKey) = (null, "");
    }
}
