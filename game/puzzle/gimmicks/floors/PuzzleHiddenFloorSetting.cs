namespace Brindlecourt;

/// <summary>A floor that hides what lies under it until it is worn down.</summary>
public sealed class PuzzleHiddenFloorSetting
{
    private Vector2Int _position;
    private int _enduranceValue;

    public PuzzleHiddenFloorSetting()
    {
    }

    public PuzzleHiddenFloorSetting(Vector2Int position, int enduranceValue)
    {
        _position = position;
        _enduranceValue = enduranceValue;
    }

    public Vector2Int Position => _position;

    /// <summary>1 to 3 hits.</summary>
    public int EnduranceValue => _enduranceValue;
}
