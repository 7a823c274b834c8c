using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>What a watched video gives.</summary>
public sealed class VideoRewardMasterData : MasterData<VideoRewardMasterInfo>
{
    /// <summary>The only row that counts.</summary>
    public VideoRewardMasterInfo? Default => InfoList.FirstOrDefault();
}

/// <summary>A reward with the times between two offers, in seconds.</summary>
public sealed class VideoRewardMasterInfo : IMasterDataKey
{
    [JsonPropertyName("reward_id")] public string RewardId { get; init; } = "";
    [JsonPropertyName("item_id")] public string ItemId { get; init; } = "";
    [JsonPropertyName("item_count")] public int ItemCount { get; init; }
    [JsonPropertyName("interval_min")] public int IntervalMin { get; init; }
    /// <summary>Never reached by a drawn wait.</summary>
    [JsonPropertyName("interval_max")] public int IntervalMax { get; init; }
    /// <summary>How long an offer stays.</summary>
    [JsonPropertyName("active_time")] public int ActiveTime { get; init; }

    public string Key => RewardId;
}
