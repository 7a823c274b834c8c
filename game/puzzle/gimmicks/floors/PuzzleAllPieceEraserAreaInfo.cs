namespace Brindlecourt;

/// <summary>A closed box of two by two cells that opens when each of its colours has been matched beside it.</summary>
public sealed class PuzzleAllPieceEraserAreaInfo
{
    public static readonly Vector2Int AREA_SIZE = new(2, 2);

    private Vector2Int _position;
    private PuzzleAllPieceEraserArea.ColorsType _colorsType;

    public PuzzleAllPieceEraserAreaInfo()
    {
    }

    public PuzzleAllPieceEraserAreaInfo(Vector2Int position, PuzzleAllPieceEraserArea.ColorsType colorsType)
    {
        _position = position;
        _colorsType = colorsType;
    }

    /// <summary>The lower left cell.</summary>
    public Vector2Int Position => _position;

    public PuzzleAllPieceEraserArea.ColorsType ColorsType => _colorsType;

    public bool InRange(Vector2Int position) =>
        position.X >= _position.X && position.X < _position.X + AREA_SIZE.X
        && position.Y >= _position.Y && position.Y < _position.Y + AREA_SIZE.Y;
}
