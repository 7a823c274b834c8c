using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>The extra rankings, for the highest number of moves left in an extra stage.</summary>
public sealed class ExtraRankingMasterData : MasterData<ExtraRankingMasterInfo>
{
    public ExtraRankingMasterInfo? GetCurrentEvent(int currentUnixTime) => InfoList.FindCurrent(currentUnixTime);
}

/// <summary>An extra ranking.</summary>
public sealed class ExtraRankingMasterInfo : IMasterDataKey, IMasterDataPeriod
{
    [JsonPropertyName("event_id")] public string EventKey { get; init; } = "";
    /// <summary>The same number as the key.</summary>
    [JsonPropertyName("event_id_int")] public int EventId { get; init; }
    [JsonPropertyName("title_key")] public string? TitleKey { get; init; }
    [JsonPropertyName("description_key")] public string? DescriptionKey { get; init; }
    [JsonPropertyName("image")] public ImageType Image { get; init; }
    [JsonPropertyName("started_at")] public int StartedAt { get; init; }
    [JsonPropertyName("finished_at")] public int FinishedAt { get; init; }
    [JsonPropertyName("reward_group_id")] public string RewardGroupId { get; init; } = "";
    [JsonPropertyName("goal_type_flag")] public ExtraRankingGoalType GoalType { get; init; }

    public string Key => EventKey;

    /// <summary>The picture of the start window.</summary>
    public enum ImageType
    {
        Default = 0,
    }
}
