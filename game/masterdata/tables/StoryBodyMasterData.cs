/*
 * Holds story pages and finds those of one story by its StoryKey. The page order is that of the
 * table: the first matching row is the story's first page, and the check for a room command
 * searches the whole body of that page only. Each row also derives the address of its music and
 * the number of characters on it.
 */
using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>The stories of one room, page by page.</summary>
public sealed class StoryBodyMasterData : MasterData<StoryBodyMasterInfo>, ILocalizedMasterData
{
    /// <summary>
    /// Filters lazily, so the table is scanned again whenever the result is enumerated;
    /// FirstOrDefault in GetFirstStoryData stops at the first match. An unknown key gives an empty
    /// sequence, not null.
    /// </summary>
    public IEnumerable<StoryBodyMasterInfo> GetStoryData(string storyKey) => InfoList.Where(page => page.StoryKey == storyKey);

    public StoryBodyMasterInfo? GetFirstStoryData(string storyKey) => GetStoryData(storyKey).FirstOrDefault();

    /// <summary>Such a story begins with the change of its room, not with a page to read.</summary>
    public bool IsStoryStartWithRoomObjectCommand(string storyKey) =>
        GetFirstStoryData(storyKey)?.Body.Contains("room_object", StringComparison.Ordinal) ?? false;
}

/// <summary>A page: who stands there, what sounds, and what is said or done.</summary>
public sealed class StoryBodyMasterInfo : IMasterDataKey
{
    [JsonPropertyName("story_body_key")] public string StoryBodyKey { get; init; } = "";
    [JsonPropertyName("story_key")] public string StoryKey { get; init; } = "";
    [JsonPropertyName("bgm")] public string BGMName { get; init; } = "";
    [JsonPropertyName("speaker_flag")] public SpeakerFlag Speaker { get; init; }
    [JsonPropertyName("background")] public string Background { get; init; } = "";
    [JsonPropertyName("left_character")] public string LeftCharacter { get; init; } = "";
    [JsonPropertyName("left_animation")] public string LeftAnimation { get; init; } = "";
    [JsonPropertyName("left_face")] public string LeftFace { get; init; } = "";
    [JsonPropertyName("left_direction_flag")] public CharacterDirection LeftDirection { get; init; }
    [JsonPropertyName("right_character")] public string RightCharacter { get; init; } = "";
    [JsonPropertyName("right_animation")] public string RightAnimation { get; init; } = "";
    [JsonPropertyName("right_face")] public string RightFace { get; init; } = "";
    [JsonPropertyName("center_character")] public string CenterCharacter { get; init; } = "";
    [JsonPropertyName("center_animation")] public string CenterAnimation { get; init; } = "";
    [JsonPropertyName("center_face")] public string CenterFace { get; init; } = "";
    [JsonPropertyName("center_direction_flag")] public CharacterDirection CenterDirection { get; init; }
    [JsonPropertyName("right_direction_flag")] public CharacterDirection RightDirection { get; init; }
    /// <summary>In the language of story commands.</summary>
    [JsonPropertyName("body")] public string Body { get; init; } = "";

    public string Key => StoryBodyKey;
    public string BGMAddress => AssetAddressUtility.BgmNameToAddress(BGMName);
    /// <summary>
    /// Counts the filled places, not distinct characters: a left and a right character with an
    /// empty centre give 2, even if both are the same. The array and the count are made anew on
    /// every read.
    /// </summary>
    public int TotalCharacterCount => new[] { LeftCharacter, RightCharacter, CenterCharacter }.Count(key => key != "");

    /// <summary>
    /// None is 0, so a page without speaker_flag has no speaker.
    /// </summary>
    public enum SpeakerFlag
    {
        None = 0,
        Left = 1,
        Right = 2,
        Center = 3,
    }
}
