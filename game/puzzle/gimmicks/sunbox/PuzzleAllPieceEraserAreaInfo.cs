using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>A closed box of two by two cells that opens when each of its colours has been matched beside it.</summary>
public sealed class PuzzleAllPieceEraserAreaInfo
{
    public static readonly Vector2Int AREA_SIZE = new(2, 2);

    /// <summary>The lower left cell.</summary>
    [JsonPropertyName("_position")] public Vector2Int Position { get; init; }
    [JsonPropertyName("_colorsType")] public PuzzleAllPieceEraserArea.ColorsType ColorsType { get; init; }

    public int ColorNum => 4 + (int)ColorsType;

    public List<Vector2Int> GetTargetPositionList() => CellBlock.Square(Position);

    public bool InRange(Vector2Int position) =>
        position.X >= Position.X && position.X < Position.X + AREA_SIZE.X
        && position.Y >= Position.Y && position.Y < Position.Y + AREA_SIZE.Y;
}
