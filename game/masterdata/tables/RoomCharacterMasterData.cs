using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>Who stands where in the rooms, and says what when tapped.</summary>
public sealed class RoomCharacterMasterData : MasterData<RoomCharacterMasterInfo>, ILocalizedMasterData
{
    private readonly MasterDataGroups<string, RoomCharacterMasterInfo> _groupCache = new(info => info.RoomKey);

    public IReadOnlyList<RoomCharacterMasterInfo> GetCharacters(string roomKey) => _groupCache.Find(InfoList, roomKey);

    public IEnumerable<RoomCharacterMasterInfo> GetPositions(string characterKey, string roomKey) =>
        GetCharacters(roomKey).Where(info => info.CharacterKey == characterKey);
}

/// <summary>A place for a character, for as long as the story is between two points.</summary>
public sealed class RoomCharacterMasterInfo : IMasterDataKey
{
    [JsonPropertyName("id")] public string Key { get; init; } = "";
    [JsonPropertyName("position_keys")] public IReadOnlyList<string> PositionKeys { get; init; } = [];
    [JsonPropertyName("character_key")] public string CharacterKey { get; init; } = "";
    [JsonPropertyName("room_key")] public string RoomKey { get; init; } = "";
    /// <summary>All of them must be finished.</summary>
    [JsonPropertyName("enabled_if_cleared_stories")] public IReadOnlyList<string> EnabledIfClearedStories { get; init; } = [];
    /// <summary>None of them may be finished.</summary>
    [JsonPropertyName("disabled_if_cleared_stories")] public IReadOnlyList<string> DisabledIfClearedStories { get; init; } = [];
    [JsonPropertyName("text")] public IReadOnlyList<string> Texts { get; init; } = [];
}
