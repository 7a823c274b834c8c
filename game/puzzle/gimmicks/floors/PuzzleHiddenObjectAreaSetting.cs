using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>The hidden-object areas of a stage.</summary>
public sealed class PuzzleHiddenObjectAreaSetting
{
    [JsonPropertyName("_infoList")] public List<PuzzleHiddenObjectAreaInfo> InfoList { get; init; } = [];
}
