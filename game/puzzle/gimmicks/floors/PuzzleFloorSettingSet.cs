namespace Brindlecourt;

/// <summary>The cells that start with a breeding floor.</summary>
public sealed class PuzzleFloorSettingSet
{
    private List<Vector2Int> _positionList = [];

    public List<Vector2Int> PositionList => _positionList;
}
