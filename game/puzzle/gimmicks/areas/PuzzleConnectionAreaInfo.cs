namespace Brindlecourt;

/// <summary>A chain of cells that each hit shortens from its tail toward its head.</summary>
public sealed class PuzzleConnectionAreaInfo
{
    private List<Vector2Int> _positions = [];

    /// <summary>The head first, each cell beside the one before it.</summary>
    public List<Vector2Int> Positions => _positions;
}
