using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>When which prizes are on the daily wheel.</summary>
public sealed class DailyBonusMasterData : MasterData<DailyBonusMasterInfo>
{
    /// <summary>Of several at once the one with the highest priority counts, then the first.</summary>
    public DailyBonusMasterInfo? GetCurrentBonus(int unixTime) =>
        InfoList.Where(bonus => bonus.IsCurrent(unixTime)).MaxBy(bonus => bonus.Priority);
}

/// <summary>A time with its prizes.</summary>
public sealed class DailyBonusMasterInfo : IMasterDataKey, IMasterDataPeriod
{
    [JsonPropertyName("id")] public string Key { get; init; } = "";
    [JsonPropertyName("bonus_items")] public IReadOnlyList<string> BonusItems { get; init; } = [];
    [JsonPropertyName("priority")] public int Priority { get; init; }
    [JsonPropertyName("started_at")] public int StartedAt { get; init; }
    [JsonPropertyName("finished_at")] public int FinishedAt { get; init; }
}
