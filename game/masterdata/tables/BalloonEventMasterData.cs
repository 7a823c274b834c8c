using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>The balloon events: journeys through a chain of stages with lives of its own.</summary>
public sealed class BalloonEventMasterData : MasterData<BalloonEventMasterInfo>;

/// <summary>A balloon event. Its stages count from 0.</summary>
public sealed class BalloonEventMasterInfo : IMasterDataKey, IMasterDataPeriod
{
    [JsonPropertyName("event_id")] public string EventId { get; init; } = "";
    [JsonPropertyName("title_key")] public string? TitleKey { get; init; }
    [JsonPropertyName("description_key")] public string? DescriptionKey { get; init; }
    [JsonPropertyName("clear_key")] public string? ClearTextKey { get; init; }
    [JsonPropertyName("life")] public int Life { get; init; }
    /// <summary>Seconds until all lives are back, from the moment when none was left.</summary>
    [JsonPropertyName("life_recover_interval")] public int LifeRecoverInterval { get; init; }
    [JsonPropertyName("stage_count")] public int StageCount { get; init; }
    /// <summary>The file that holds the stages.</summary>
    [JsonPropertyName("puzzle_archive_name")] public string? PuzzleArchiveName { get; init; }
    [JsonPropertyName("started_at")] public int StartedAt { get; init; }
    [JsonPropertyName("finished_at")] public int FinishedAt { get; init; }

    public string Key => EventId;
}
