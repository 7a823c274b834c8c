/*
 * Turns the template names and the key of a character row into the addresses of its room figure,
 * story figure and icon. The instance properties hand the row's own values to static converters.
 * Those need no row, so a caller that has only a name or key gets the same address.
 */
using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>The people of the stories.</summary>
public sealed class CharacterMasterData : MasterData<CharacterMasterInfo>;

/// <summary>One of them, with the names of the figures for rooms and for stories.</summary>
public sealed class CharacterMasterInfo : IMasterDataKey
{
    [JsonPropertyName("chara_key")] public string CharacterKey { get; init; } = "";
    [JsonPropertyName("name_key")] public string NameKey { get; init; } = "";
    [JsonPropertyName("room_prefab_name")] public string RoomTemplate { get; init; } = "";
    [JsonPropertyName("story_prefab_name")] public string StoryTemplate { get; init; } = "";

    public string Key => CharacterKey;
    public string RoomAssetAddress => ConvertRoomAssetAddress(RoomTemplate);
    public string StoryAssetAddress => ConvertStoryAssetAddress(StoryTemplate);
    public string IconAssetAddress => ConvertCharacterIconAssetAddress(CharacterKey);

    /// <summary>
    /// An empty name gives the bare folder, not null.
    /// </summary>
    public static string ConvertRoomAssetAddress(string roomTemplate) => "Prefab/RoomCharacter/" + roomTemplate;

    public static string ConvertStoryAssetAddress(string storyTemplate) => "Prefab/StoryCharacter/" + storyTemplate;

    /// <summary>
    /// Takes the character key, not a template name, and adds no folder: "anna" gives
    /// "CharacterIcon_anna".
    /// </summary>
    public static string ConvertCharacterIconAssetAddress(string characterKey) => "CharacterIcon_" + characterKey;
}
