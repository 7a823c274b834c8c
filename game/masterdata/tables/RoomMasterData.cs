using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>The rooms of the mansion in the order in which they open.</summary>
public sealed class RoomMasterData : MasterData<RoomMasterInfo>, ILocalizedMasterData
{
    /// <summary>The room that opens when the given one is finished.</summary>
    public RoomMasterInfo? GetNextRoomMaster(RoomMasterInfo roomMaster) =>
        InfoList.FirstOrDefault(room => room.OpenConditionRoomKey == roomMaster.RoomKey);

    /// <summary>The player has to be somewhere.</summary>
    protected override bool IsUsable(List<RoomMasterInfo> rows) => rows.Exists(static room => room is { RoomKey.Length: > 0, OpenConditionRoomKey: "" });
}

/// <summary>A room with its music, its people and the floor that it lights up.</summary>
public sealed class RoomMasterInfo : IMasterDataKey
{
    [JsonPropertyName("room_key")] public string RoomKey { get; init; } = "";
    [JsonPropertyName("bgm")] public string BGMName { get; init; } = "";
    /// <summary>Empty: open from the start.</summary>
    [JsonPropertyName("open_condition_room_key")] public string OpenConditionRoomKey { get; init; } = "";
    [JsonPropertyName("prefab_name")] public string TemplateName { get; init; } = "";
    [JsonPropertyName("characters")] public IReadOnlyList<string> Characters { get; init; } = [];
    [JsonPropertyName("atlas_address")] public string AtlasAddress { get; init; } = "";
    [JsonPropertyName("download_character_keys")] public IReadOnlyList<string> DownloadCharacterKeys { get; init; } = [];
    [JsonPropertyName("download_bgm_keys")] public IReadOnlyList<string> DownloadBgmKeys { get; init; } = [];
    /// <summary>The icon that the player gets for the finished room.</summary>
    [JsonPropertyName("clear_profile_icon_id")] public int ProfileIconId { get; init; }
    [JsonPropertyName("mansion_asset_address")] public string MansionAssetName { get; init; } = "";

    public string Key => RoomKey;
    public string RoomTitleKey => "RoomTitle_" + RoomKey;
    public string RoomChapterKey => "RoomChapter_" + RoomKey;
    public string AssetAddress => AssetAddressUtility.RoomTemplateAddress(TemplateName);
    public string MansionAssetAddress => AssetAddressUtility.MansionAssetNameToAddress(MansionAssetName);
    public string BGMAddress => AssetAddressUtility.BgmNameToAddress(BGMName);
    public IEnumerable<string> DownloadBgmAddresses => DownloadBgmKeys.Select(AssetAddressUtility.BgmNameToAddress);
}
