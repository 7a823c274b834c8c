namespace Brindlecourt;

/// <summary>A closed block of two by two cells that keeps hidden objects out of play until it is opened.</summary>
public sealed class PuzzleHiddenObjectAreaInfo
{
    private Vector2Int _position;
    private int _progress;

    public PuzzleHiddenObjectAreaInfo()
    {
    }

    public PuzzleHiddenObjectAreaInfo(Vector2Int position, int progress)
    {
        _position = position;
        _progress = progress;
    }

    /// <summary>The lower left cell.</summary>
    public Vector2Int Position => _position;

    /// <summary>The step at which it starts, 1 to 3.</summary>
    public int Progress => _progress;

    /// <summary>The cells that it keeps closed; none for an area without a place, whose cell is the largest number.</summary>
    public List<Vector2Int> GetTargetSlotPositionList() => _position.X == int.MaxValue || _position.Y == int.MaxValue
        ? []
        : [_position, new(_position.X, _position.Y + 1), new(_position.X + 1, _position.Y), new(_position.X + 1, _position.Y + 1)];
}
