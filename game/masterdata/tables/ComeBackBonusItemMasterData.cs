/*
 * Holds rows that pair an item id with a count; the key is the row's own id, so one item can stand
 * in several rows.
 */
using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>What the welcome gifts hold.</summary>
public sealed class ComeBackBonusItemMasterData : MasterData<ComeBackBonusItemMasterInfo>;

/// <summary>A number of one item.</summary>
public sealed class ComeBackBonusItemMasterInfo : IMasterDataKey
{
    [JsonPropertyName("id")] public string Id { get; init; } = "";
    [JsonPropertyName("item_id")] public string ItemId { get; init; } = "";
    [JsonPropertyName("item_count")] public int ItemCount { get; init; }

    public string Key => Id;
}
