using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>The prizes of the daily wheel.</summary>
public sealed class DailyBonusItemMasterData : MasterData<DailyBonusItemMasterInfo>;

/// <summary>A prize; a heavier one is drawn more often.</summary>
public sealed class DailyBonusItemMasterInfo : IMasterDataKey
{
    [JsonPropertyName("id")] public string Id { get; init; } = "";
    [JsonPropertyName("item_ids")] public IReadOnlyList<string> ItemIds { get; init; } = [];
    [JsonPropertyName("item_counts")] public IReadOnlyList<int> ItemCounts { get; init; } = [];
    [JsonPropertyName("weight")] public int Weight { get; init; }

    public string Key => Id;
}
