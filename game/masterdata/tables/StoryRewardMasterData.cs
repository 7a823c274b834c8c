using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>What the rooms give for the progress of their stories.</summary>
public sealed class StoryRewardMasterData : MasterData<StoryRewardMasterInfo>
{
    private readonly MasterDataGroups<string, StoryRewardMasterInfo> _roomGroupCache = new(info => info.RoomKey);

    public IReadOnlyList<StoryRewardMasterInfo> GetRewards(string roomKey) => _roomGroupCache.Find(InfoList, roomKey);
}

/// <summary>A reward, due when its room has come so far.</summary>
public sealed class StoryRewardMasterInfo : IMasterDataKey
{
    [JsonPropertyName("id")] public string Key { get; init; } = "";
    [JsonPropertyName("room_key")] public string RoomKey { get; init; } = "";
    /// <summary>In percent.</summary>
    [JsonPropertyName("progress")] public int Progress { get; init; }
    [JsonPropertyName("item_ids")] public IReadOnlyList<string> ItemIds { get; init; } = [];
    [JsonPropertyName("item_counts")] public IReadOnlyList<int> ItemCounts { get; init; } = [];
}
