using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>The connection areas of a stage.</summary>
public sealed class PuzzleConnectionAreaSetting
{
    [JsonPropertyName("_areaInfos")] public List<PuzzleConnectionAreaInfo> AreaInfos { get; init; } = [];
}
