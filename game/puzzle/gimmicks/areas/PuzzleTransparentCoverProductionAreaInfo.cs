namespace Brindlecourt;

/// <summary>A cell that lays transparent covers on the board at each hit.</summary>
public sealed class PuzzleTransparentCoverProductionAreaInfo
{
    private Vector2Int _pos;

    public PuzzleTransparentCoverProductionAreaInfo()
    {
    }

    public PuzzleTransparentCoverProductionAreaInfo(Vector2Int position) => _pos = position;

    public Vector2Int Position => _pos;
}
