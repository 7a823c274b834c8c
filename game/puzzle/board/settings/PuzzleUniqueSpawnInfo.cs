using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>Spawn cells that make one kind of piece, or everything but that kind.</summary>
public sealed class PuzzleUniqueSpawnInfo
{
    [JsonPropertyName("_uniqueSpawnType")] public PuzzleUniqueSpawnType UniqueSpawnType { get; init; }

    /// <summary>The kind is the one that never comes here.</summary>
    [JsonPropertyName("_isExcepted")] public bool IsExcepted { get; init; }
    [JsonPropertyName("_positionList")] public List<Vector2Int> PositionList { get; init; } = [];
}
