using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>The pictures by which players know each other.</summary>
public sealed class ProfileIconMasterData : MasterData<ProfileIconMasterInfo>
{
    public const int DEFAULT_ICON_ID = 0;

    private readonly MasterDataGroups<int, ProfileIconMasterInfo> _cache = new(info => info.IconId);

    public ProfileIconMasterInfo? GetInfoByIconId(int iconId) => _cache.Find(InfoList, iconId).FirstOrDefault();

    public ProfileIconMasterInfo? GetDefault() => GetInfoByIconId(DEFAULT_ICON_ID);
}

/// <summary>Such a picture, named by its number in rankings and by its item key in rewards.</summary>
public sealed class ProfileIconMasterInfo : IMasterDataKey
{
    [JsonPropertyName("item_master_key")] public string ItemKey { get; init; } = "";
    [JsonPropertyName("icon_id")] public int IconId { get; init; }
    [JsonPropertyName("order")] public int Order { get; init; }

    public string Key => ItemKey;
}
