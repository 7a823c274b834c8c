using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>The transparent-cover production areas of a stage.</summary>
public sealed class PuzzleTransparentCoverProductionAreaSetting
{
    [JsonPropertyName("_infoList")] public List<PuzzleTransparentCoverProductionAreaInfo> InfoList { get; init; } = [];
}
