namespace Brindlecourt;

/// <summary>The all-piece-eraser areas of a stage.</summary>
public sealed class PuzzleAllPieceEraserAreaSetting
{
    private List<PuzzleAllPieceEraserAreaInfo> _infoList = [];

    public List<PuzzleAllPieceEraserAreaInfo> InfoList => _infoList;

    public bool InRange(Vector2Int position) => _infoList.Exists(info => info.InRange(position));
}
