using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>What can be bought for coins.</summary>
public sealed class ItemProductMasterData : MasterData<ItemProductMasterInfo>;

/// <summary>A number of one item at a price.</summary>
public sealed class ItemProductMasterInfo : IMasterDataKey
{
    [JsonPropertyName("item_id")] public string ItemId { get; init; } = "";
    [JsonPropertyName("name_key")] public string NameKey { get; init; } = "";
    /// <summary>How many one purchase gives.</summary>
    [JsonPropertyName("count")] public int Count { get; init; }
    [JsonPropertyName("coin_price")] public int CoinPrice { get; init; }
    [JsonPropertyName("description_key")] public string DescriptionKey { get; init; } = "";

    public string Key => ItemId;
    public string Name => StringMasterData.Get(NameKey);
    public string Description => StringMasterData.Get(DescriptionKey);
}
