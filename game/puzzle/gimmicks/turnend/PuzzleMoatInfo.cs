namespace Brindlecourt;

/// <summary>A wall on one side of a cell.</summary>
public sealed class PuzzleMoatInfo
{
    private Vector2Int _slotPositionA;
    private Vector2Int _slotPositionB;
    private DirectionType _directionType;

    public PuzzleMoatInfo()
    {
    }

    public PuzzleMoatInfo(Vector2Int slotPositionA, DirectionType directionType)
    {
        _slotPositionA = slotPositionA;
        _slotPositionB = DirectionTypeUtility.GetAdvancedVector2Int(slotPositionA, directionType, 1);
        _directionType = directionType;
    }

    public Vector2Int SlotPosition => _slotPositionA;

    public DirectionType DirectionType => _directionType;

    /// <summary>Whether it stands between these two cells, in either order.</summary>
    public bool EqualPosition(Vector2Int slotPositionA, Vector2Int slotPositionB) =>
        (_slotPositionA == slotPositionA && _slotPositionB == slotPositionB)
        || (_slotPositionA == slotPositionB && _slotPositionB == slotPositionA);
}
