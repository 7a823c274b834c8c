using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>The cells that start with a breeding floor.</summary>
public sealed class PuzzleFloorSettingSet
{
    [JsonPropertyName("_positionList")] public List<Vector2Int> PositionList { get; init; } = [];
}
