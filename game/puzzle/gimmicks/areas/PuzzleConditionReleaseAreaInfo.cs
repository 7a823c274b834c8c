/*
 * Describes one such area by its two corner cells, the colour it wants and the number of pieces;
 * nothing here changes them after construction.
 */
namespace Brindlecourt;

/// <summary>A caged rectangle of cells that opens when enough pieces of one colour have flown into it.</summary>
public sealed class PuzzleConditionReleaseAreaInfo
{
    private Vector2Int _minPosition;
    private Vector2Int _maxPosition;
    private MatchingPuzzlePieceType _targetPieceType;
    private int _targetPieceNum;

    public PuzzleConditionReleaseAreaInfo()
    {
    }

    /// <summary>
    /// The corners are stored as given, so the minimum must not exceed the maximum on either axis.
    /// </summary>
    public PuzzleConditionReleaseAreaInfo(
        Vector2Int minPosition, Vector2Int maxPosition, MatchingPuzzlePieceType targetPieceType, int targetPieceNum)
    {
        _minPosition = minPosition;
        _maxPosition = maxPosition;
        _targetPieceType = targetPieceType;
        _targetPieceNum = targetPieceNum;
    }

    public Vector2Int MinPosition => _minPosition;

    public Vector2Int MaxPosition => _maxPosition;

    public MatchingPuzzlePieceType TargetPieceType => _targetPieceType;

    public int TargetPieceNum => _targetPieceNum;

    /// <summary>
    /// Both corners belong to the area: from (1,2) to (3,4) it covers nine cells, with (3,4) inside
    /// and (4,4) outside.
    /// </summary>
    public bool InRange(Vector2Int position) =>
        position.X >= _minPosition.X && position.X <= _maxPosition.X && position.Y >= _minPosition.Y && position.Y <= _maxPosition.Y;
}
