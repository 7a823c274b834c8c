namespace Brindlecourt;

/// <summary>A picture under the hidden floors, and how it lies there.</summary>
public sealed class PuzzleHiddenObjectSetting
{
    private Vector2Int _position;
    private int _sizeNo;
    private DirectionType _directionType;

    public PuzzleHiddenObjectSetting()
    {
    }

    public PuzzleHiddenObjectSetting(Vector2Int position, int sizeNo, DirectionType directionType)
    {
        _position = position;
        _sizeNo = sizeNo;
        _directionType = directionType;
    }

    /// <summary>The cell in which its footprint begins.</summary>
    public Vector2Int Position => _position;

    /// <summary>0 covers 1 by 2 cells, 1 covers 2 by 4, and 2 covers 3 by 5.</summary>
    public int SizeNo => _sizeNo;

    /// <summary>The way in which its long side runs.</summary>
    public DirectionType DirectionType => _directionType;
}
