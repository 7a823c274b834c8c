/*
 * Keeps large-pack sales with their dates, product, packs and window appearance. Selection by time
 * goes through the period that each row exposes as IMasterDataPeriod, while the product lookup
 * scans the same rows without regard to dates.
 */
using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>Large packs that are offered for a few days.</summary>
public sealed class SpecialSaleMasterData : MasterData<SpecialSaleMasterInfo>
{
    public SpecialSaleMasterInfo? GetCurrentSale(int currentUnixTime) => InfoList.FindCurrent(currentUnixTime);

    /// <summary>
    /// True also for a sale that has ended or not yet begun; the comparison is exact and
    /// case-sensitive.
    /// </summary>
    public bool ExistsByIapId(string iapId) => InfoList.Any(sale => sale.IapId == iapId);
}

/// <summary>A sale of one product with the packs that it holds.</summary>
public sealed class SpecialSaleMasterInfo : IMasterDataKey, IMasterDataPeriod
{
    [JsonPropertyName("id")] public string SaleId { get; init; } = "";
    [JsonPropertyName("name_key")] public string NameKey { get; init; } = "";
    [JsonPropertyName("iap_id")] public string IapId { get; init; } = "";
    /// <summary>The pack shown large; the others follow in their order.</summary>
    [JsonPropertyName("featured_item")] public string FeaturedItem { get; init; } = "";
    [JsonPropertyName("other_items")] public IReadOnlyList<string> OtherItems { get; init; } = [];
    [JsonPropertyName("badge_comment_key")] public string BadgeCommentKey { get; init; } = "";
    [JsonPropertyName("bargain_comment_key")] public string BargainMessageKey { get; init; } = "";
    [JsonPropertyName("bg_image_id")] public int BgImageId { get; init; }
    [JsonPropertyName("button_image_id")] public int ButtonImageId { get; init; }
    /// <summary>
    /// Nullable, unlike NameKey: a row without this column leaves it null, so readers have to allow
    /// for that.
    /// </summary>
    [JsonPropertyName("button_text_key")] public string? ButtonTextKey { get; init; }
    [JsonPropertyName("tamblin_animation")] public string? TamblinAnimation { get; init; }
    [JsonPropertyName("started_at")] public int StartedAt { get; init; }
    [JsonPropertyName("finished_at")] public int FinishedAt { get; init; }

    public string Key => SaleId;
}
