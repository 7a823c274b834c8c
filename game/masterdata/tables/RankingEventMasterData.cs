using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>The ranking events, in which players collect against each other.</summary>
public sealed class RankingEventMasterData : MasterData<RankingEventMasterInfo>
{
    public RankingEventMasterInfo? GetCurrentEvent(int currentUnixTime) => InfoList.FindCurrent(currentUnixTime);

    /// <summary>The next one that has not begun.</summary>
    public RankingEventMasterInfo? GetNextEvent(int currentUnixTime) =>
        InfoList.Where(info => currentUnixTime < Math.Min(info.StartedAt, info.FinishedAt)).MinBy(info => info.StartedAt);
}

/// <summary>A ranking event: what is collected, and how much before one may join.</summary>
public sealed class RankingEventMasterInfo : IMasterDataKey, IMasterDataPeriod
{
    [JsonPropertyName("event_id")] public string EventKey { get; init; } = "";
    /// <summary>The same number as the key.</summary>
    [JsonPropertyName("event_id_int")] public int EventId { get; init; }
    [JsonPropertyName("title_key")] public string? TitleKey { get; init; }
    [JsonPropertyName("description_key")] public string? DescriptionKey { get; init; }
    [JsonPropertyName("goal_description_key")] public string? GoalDescriptionKey { get; init; }
    [JsonPropertyName("image")] public ImageType Image { get; init; }
    [JsonPropertyName("started_at")] public int StartedAt { get; init; }
    [JsonPropertyName("finished_at")] public int FinishedAt { get; init; }
    [JsonPropertyName("reward_group_id")] public string RewardGroupId { get; init; } = "";
    [JsonPropertyName("goal_type_flag")] public RankingEventGoalType GoalType { get; init; }
    [JsonPropertyName("goal_count")] public int GoalCount { get; init; }
    [JsonPropertyName("infinite_heart_mode_sec")] public int InfiniteHeartSec { get; init; }

    public string Key => EventKey;

    /// <summary>The picture of the event's windows.</summary>
    public enum ImageType
    {
        Red = 0,
        Bomb = 1,
        OneColorEraser = 2,
    }
}
