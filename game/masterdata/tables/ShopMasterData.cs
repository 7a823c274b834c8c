using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>The cells of the shop window.</summary>
public sealed class ShopMasterData : MasterData<ShopMasterInfo>;

/// <summary>A cell that sells one product.</summary>
public sealed class ShopMasterInfo : IMasterDataKey
{
    [JsonPropertyName("shop_item_id")] public string ShopItemId { get; init; } = "";
    [JsonPropertyName("iap_id")] public string? IapId { get; init; }
    [JsonPropertyName("order")] public int Order { get; init; }
    /// <summary>Shown before the player asks for everything.</summary>
    [JsonPropertyName("first_view")] public bool FirstViewFlag { get; init; }
    /// <summary>"COIN", "GOLD_TICKET" or anything else for a plain cell.</summary>
    [JsonPropertyName("prefab")] public string Template { get; init; } = "";
    [JsonPropertyName("badge_text_key")] public string BadgeTextKey { get; init; } = "";

    public string Key => ShopItemId;
}
