using System.Collections;

namespace Brindlecourt;

/// <summary>The pictures of the replay's two lists, loaded before a list is shown.</summary>
public sealed class StoryReplayCellIconCache : StoryIconLoader
{
    private const string MASCOT_KEY = "Tamblin";

    private readonly Dictionary<string, Sprite?> _roomIcons = [];
    private readonly Dictionary<string, Sprite> _storyIcons = [];

    public Sprite? GetRoomCharacterSprite(string roomKey) => _roomIcons.GetValueOrDefault(roomKey);

    public Sprite GetStoryIcon(string storyKey) => _storyIcons[storyKey];

    public IEnumerator InitializeRoomIconCache(IEnumerable<RoomMasterInfo> rooms)
    {
        foreach (var room in rooms)
        {
            // Tamblin is in every room, so he stands only for one where nobody else has been met yet.
            var characterKey = room.Characters.FirstOrDefault(
                key => key != MASCOT_KEY && RoomLoader.GetCharacterPositionMaster(room.RoomKey, key) is not null, MASCOT_KEY);
            if (MasterDataAccessor.CharacterMaster.GetInfo(characterKey) is { } character)
            {
                yield return LoadSprite(character.IconAssetAddress, icon => _roomIcons[room.RoomKey] = icon);
            }
        }
    }

    public IEnumerator InitializeStoryIconCacheRoutine(IEnumerable<StoryConditionMasterInfo> stories)
    {
        _storyIcons.Clear();
        ReleaseAtlases();
        foreach (var story in stories)
        {
            yield return LoadStoryIcon(story, icon => _storyIcons[story.StoryKey] = icon);
        }
    }
}
