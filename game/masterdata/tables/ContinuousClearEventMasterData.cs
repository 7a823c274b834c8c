using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>The continuous-clear events, in which stages cleared in a row give a head start.</summary>
public sealed class ContinuousClearEventMasterData : MasterData<ContinuousClearEventMasterInfo>;

/// <summary>Such an event and the head starts that it gives.</summary>
public sealed class ContinuousClearEventMasterInfo : IMasterDataKey, IMasterDataPeriod
{
    [JsonPropertyName("event_id")] public string EventKey { get; init; } = "";
    [JsonPropertyName("title_key")] public string? TitleKey { get; init; }
    [JsonPropertyName("description_key")] public string? DescriptionKey { get; init; }
    [JsonPropertyName("started_at")] public int StartedAt { get; init; }
    [JsonPropertyName("finished_at")] public int FinishedAt { get; init; }
    [JsonPropertyName("bonus_group_id")] public string? BonusGroupId { get; init; }

    public string Key => EventKey;
}
