using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>Welcome gifts for players who were away.</summary>
public sealed class ComeBackBonusMasterData : MasterData<ComeBackBonusMasterInfo>
{
    /// <summary>Of several at once the one with the highest priority counts, then the first.</summary>
    public ComeBackBonusMasterInfo? GetCurrentBonus(int unixTime) =>
        InfoList.Where(bonus => bonus.IsCurrent(unixTime)).MaxBy(bonus => bonus.Priority);
}

/// <summary>A gift for those who stayed away long enough.</summary>
public sealed class ComeBackBonusMasterInfo : IMasterDataKey, IMasterDataPeriod
{
    [JsonPropertyName("id")] public string Key { get; init; } = "";
    [JsonPropertyName("bonus_items")] public IReadOnlyList<string> BonusItems { get; init; } = [];
    [JsonPropertyName("priority")] public int Priority { get; init; }
    /// <summary>Days since the last visit, and since the last gift.</summary>
    [JsonPropertyName("span")] public int Span { get; init; }
    [JsonPropertyName("header_key")] public string HeaderKey { get; init; } = "";
    [JsonPropertyName("message_key")] public string MessageKey { get; init; } = "";
    [JsonPropertyName("animation_name")] public string AnimationName { get; init; } = "";
    [JsonPropertyName("started_at")] public int StartedAt { get; init; }
    [JsonPropertyName("finished_at")] public int FinishedAt { get; init; }
}
