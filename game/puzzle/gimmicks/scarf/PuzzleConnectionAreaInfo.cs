using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>A chain of cells that each hit shortens from its tail toward its head.</summary>
public sealed class PuzzleConnectionAreaInfo
{
    /// <summary>The head first, each cell beside the one before it.</summary>
    [JsonPropertyName("_positions")] public List<Vector2Int> Positions { get; init; } = [];

    /// <summary>Whether the cell could be its next one.</summary>
    public bool IsAdjacent(Vector2Int position) =>
        Positions is not [.., var tail] || Math.Abs(position.X - tail.X) + Math.Abs(position.Y - tail.Y) == 1;
}
