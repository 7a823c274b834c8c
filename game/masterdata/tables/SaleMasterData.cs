/*
 * Holds timed sales, each tying one product to a period, and answers which sale is on at a given
 * moment and whether a product appears in any sale.
 */
using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>Products that are offered for some days.</summary>
public sealed class SaleMasterData : MasterData<SaleMasterInfo>
{
    public SaleMasterInfo? GetCurrentSale(int currentUnixTime) => InfoList.FindCurrent(currentUnixTime);

    /// <summary>
    /// Looks at the product only, not the dates, so a finished or future sale still gives true. An
    /// empty table gives false.
    /// </summary>
    public bool ExistsByIapId(string iapId) => InfoList.Any(sale => sale.IapId == iapId);
}

/// <summary>A sale of one product.</summary>
public sealed class SaleMasterInfo : IMasterDataKey, IMasterDataPeriod
{
    /// <summary>A decimal number.</summary>
    [JsonPropertyName("id")] public string SaleId { get; init; } = "";
    [JsonPropertyName("name_key")] public string NameKey { get; init; } = "";
    [JsonPropertyName("iap_id")] public string IapId { get; init; } = "";
    [JsonPropertyName("badge_comment_key")] public string BadgeCommentKey { get; init; } = "";
    [JsonPropertyName("started_at")] public int StartedAt { get; init; }
    [JsonPropertyName("finished_at")] public int FinishedAt { get; init; }

    public string Key => SaleId;
}
