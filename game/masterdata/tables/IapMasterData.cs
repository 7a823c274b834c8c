/*
 * Describes the products sold for money, finds one by its store name and tells bank products by
 * their id.
 */
using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>What can be bought for money.</summary>
public sealed class IapMasterData : MasterData<IapMasterInfo>
{
    /// <summary>
    /// Compares with ProductId, which reads the Android name. The first match in the table wins,
    /// and null means that no row has the name.
    /// </summary>
    public IapMasterInfo? ByProductId(string productId) => InfoList.FirstOrDefault(info => info.ProductId == productId);
}

/// <summary>A product: coins, things or both.</summary>
public sealed class IapMasterInfo : IMasterDataKey
{
    [JsonPropertyName("iap_id")] public string IapId { get; init; } = "";
    [JsonPropertyName("title_key")] public string? TitleKey { get; init; }
    [JsonPropertyName("item_ids")] public IReadOnlyList<string> ItemIds { get; init; } = [];
    [JsonPropertyName("item_counts")] public IReadOnlyList<int> ItemCounts { get; init; } = [];
    [JsonPropertyName("free_coin")] public int FreeCoin { get; init; }
    [JsonPropertyName("paid_coin")] public int PaidCoin { get; init; }
    [JsonPropertyName("yen")] public int Yen { get; init; }
    [JsonPropertyName("icon")] public string? Icon { get; init; }
    [JsonPropertyName("product_id_ios")] public string? ProductIdIos { get; init; }
    [JsonPropertyName("product_id_android")] public string? ProductIdAndroid { get; init; }

    public string Key => IapId;

    /// <summary>
    /// Paid and free coins together: 100 paid and 20 free make 120.
    /// </summary>
    public int TotalCoin => PaidCoin + FreeCoin;

    /// <summary>Its name in the store.</summary>
    public string? ProductId => ProductIdAndroid;

    /// <summary>
    /// Works on the id alone, without a row. The match is case-sensitive and may lie anywhere:
    /// "iap_bank_1" passes, "IAP_BANK_1" does not.
    /// </summary>
    public static bool IsBank(string iapId) => iapId.Contains("iap_bank", StringComparison.Ordinal);
}
