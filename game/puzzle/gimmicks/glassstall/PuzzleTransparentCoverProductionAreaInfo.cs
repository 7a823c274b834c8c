using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>A cell that lays transparent covers on the board at each hit.</summary>
public sealed class PuzzleTransparentCoverProductionAreaInfo
{
    [JsonPropertyName("_pos")] public Vector2Int Position { get; init; }
}
