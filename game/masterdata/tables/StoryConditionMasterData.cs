using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>The stories that restore the rooms, for each room in the order in which they are told.</summary>
public sealed class StoryConditionMasterData : MasterData<StoryConditionMasterInfo>
{
    private readonly MasterDataGroups<string, StoryConditionMasterInfo> _roomGroupCache = new(info => info.RoomKey);

    public IReadOnlyList<StoryConditionMasterInfo> GetConditions(string roomKey) => _roomGroupCache.Find(InfoList, roomKey);

    /// <summary>Whether the story finishes its room.</summary>
    public bool IsLastStory(StoryConditionMasterInfo? story) =>
        story is not null && GetConditions(story.RoomKey) is [.., var last] && last.StoryKey == story.StoryKey;

    /// <summary>The room that a player's first, second, third... star restores. Null for stars that no story asks for.</summary>
    public string? FindRoomOfStar(int number)
    {
        foreach (var story in InfoList)
        {
            number -= story.TotalSteps * story.Costs.FirstOrDefault();
            if (number <= 0)
            {
                return story.RoomKey;
            }
        }

        return null;
    }
}

/// <summary>A story: what it costs, what must come before it and what it changes in its room.</summary>
public sealed class StoryConditionMasterInfo : IMasterDataKey
{
    [JsonPropertyName("story_key")] public string StoryKey { get; init; } = "";
    [JsonPropertyName("room_key")] public string RoomKey { get; init; } = "";
    [JsonPropertyName("total_steps")] public int TotalSteps { get; init; } = 1;
    /// <summary>The window that is shown after a paid step. Empty: none.</summary>
    [JsonPropertyName("step_animation_prefab")] public string StepAnimationTemplate { get; init; } = "";
    [JsonPropertyName("open_condition_story_keys")] public IReadOnlyList<string> OpenConditionStoryKeys { get; init; } = [];
    /// <summary>Stars for one step, by the player's cost group.</summary>
    [JsonPropertyName("costs")] public IReadOnlyList<int> Costs { get; init; } = [];
    [JsonPropertyName("icon_sprite_address")] public string IconSpriteAddress { get; init; } = "";
    /// <summary>Dirt that goes with the story.</summary>
    [JsonPropertyName("remove_object")] public string RemoveObject { get; init; } = "";
    /// <summary>Dirt that comes with it.</summary>
    [JsonPropertyName("add_dirty")] public string AddDirty { get; init; } = "";
    [JsonPropertyName("add_object")] public string AddObject { get; init; } = "";

    public string Key => StoryKey;
    public string StoryDescriptionKey => "StoryTitle_" + StoryKey;

    /// <summary>A story without an icon of its own shows the object that it adds, from the room's atlas.</summary>
    public string RepresentativeAddObjectIconName => $"icon_{AddObject}_1";
}
