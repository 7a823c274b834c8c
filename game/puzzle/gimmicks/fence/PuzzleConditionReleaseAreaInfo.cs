using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>A caged rectangle of cells that opens when enough pieces of one colour have flown into it.</summary>
public sealed class PuzzleConditionReleaseAreaInfo
{
    [JsonPropertyName("_minPosition")] public Vector2Int MinPosition { get; init; }
    [JsonPropertyName("_maxPosition")] public Vector2Int MaxPosition { get; init; }
    [JsonPropertyName("_targetPieceType")] public MatchingPuzzlePieceType TargetPieceType { get; init; }
    [JsonPropertyName("_targetPieceNum")] public int TargetPieceNum { get; set; }

    public List<Vector2Int> GetAllWorldPositionList() => CellBlock.Between(MinPosition, MaxPosition);

    public bool InRange(Vector2Int position) =>
        position.X >= MinPosition.X && position.X <= MaxPosition.X && position.Y >= MinPosition.Y && position.Y <= MaxPosition.Y;
}
