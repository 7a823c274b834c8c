using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>A picture under the hidden floors, and how it lies there.</summary>
public sealed class PuzzleHiddenObjectSetting
{
    /// <summary>The cell in which its footprint begins.</summary>
    [JsonPropertyName("_position")] public Vector2Int Position { get; init; }

    /// <summary>0 covers 1 by 2 cells, 1 covers 2 by 4, and 2 covers 3 by 5.</summary>
    [JsonPropertyName("_sizeNo")] public int SizeNo { get; init; }

    /// <summary>The way in which its long side runs.</summary>
    [JsonPropertyName("_directionType")] public DirectionType DirectionType { get; init; }
}
