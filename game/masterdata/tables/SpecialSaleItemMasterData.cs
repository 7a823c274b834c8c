using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>The packs of the special sales.</summary>
public sealed class SpecialSaleItemMasterData : MasterData<SpecialSaleItemMasterInfo>;

/// <summary>A number of one item.</summary>
public sealed class SpecialSaleItemMasterInfo : IMasterDataKey
{
    [JsonPropertyName("id")] public string Id { get; init; } = "";
    [JsonPropertyName("item_id")] public string ItemId { get; init; } = "";
    [JsonPropertyName("item_count")] public int ItemCount { get; init; }
    /// <summary>How much of it counts as bought for money.</summary>
    [JsonPropertyName("paid")] public int PaidAmount { get; init; }

    public string Key => Id;
}
