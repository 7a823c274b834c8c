namespace Brindlecourt;

/// <summary>Spawn cells that make one kind of piece, or everything but that kind.</summary>
public sealed class PuzzleUniqueSpawnInfo
{
    private PuzzleUniqueSpawnType _uniqueSpawnType;
    private bool _isExcepted;
    private List<Vector2Int> _positionList = [];

    public PuzzleUniqueSpawnInfo()
    {
    }

    public PuzzleUniqueSpawnInfo(PuzzleUniqueSpawnType uniqueSpawnType, bool isExcepted)
    {
        _uniqueSpawnType = uniqueSpawnType;
        _isExcepted = isExcepted;
    }

    public PuzzleUniqueSpawnType UniqueSpawnType => _uniqueSpawnType;

    /// <summary>The kind is the one that never comes here.</summary>
    public bool IsExcepted => _isExcepted;

    public List<Vector2Int> PositionList => _positionList;
}
