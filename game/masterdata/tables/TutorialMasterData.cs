using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>Pictures that explain something when it first matters.</summary>
public sealed class TutorialMasterData : MasterData<TutorialMasterInfo>;

/// <summary>One picture, shown after a story or after a stage.</summary>
public sealed class TutorialMasterInfo : IMasterDataKey
{
    [JsonPropertyName("id")] public string TutorialId { get; init; } = "";
    [JsonPropertyName("timing_flag")] public TimingFlag Timing { get; init; }
    /// <summary>The story's key or the stage's number.</summary>
    [JsonPropertyName("condition_key")] public string? ConditionKey { get; init; }
    [JsonPropertyName("image_name")] public string ImageName { get; init; } = "";
    [JsonPropertyName("text_key")] public string TextKey { get; init; } = "";

    public string Key => TutorialId;

    /// <summary>Its names, not its numbers, stand in the table.</summary>
    [JsonConverter(typeof(JsonStringEnumConverter<TimingFlag>))]
    public enum TimingFlag
    {
        None = 0,
        AfterStory = 1,
        AfterPuzzle = 2,
    }
}
