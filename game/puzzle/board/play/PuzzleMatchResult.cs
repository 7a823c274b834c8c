/*
 * A search fills this while it runs and asks it which cells are already taken, so matches do not
 * overlap.
 */
namespace Brindlecourt;

/// <summary>All matches that one check found, in the order found.</summary>
public sealed class PuzzleMatchResult
{
    private readonly List<PuzzleMatchSet> _matchSetList = [];

    public IReadOnlyList<PuzzleMatchSet> MatchSetList => _matchSetList;

    public bool IsMatch => _matchSetList.Count > 0;

    /// <summary>
    /// Null when nothing matched, so check IsMatch before using it.
    /// </summary>
    public PuzzleMatchSet? FistMatchSet => _matchSetList.FirstOrDefault();

    public int FistMathPieceNum => FistMatchSet?.MatchingPieceInfoList.Count ?? 0;

    public void Set(
        MatchingPieceInfoSet matchingPieceInfoSet,
        List<Vector2Int> matchPositionList,
        Vector2Int triggerPiecePosition,
        DirectionType triggerMoveDirectionType) =>
        _matchSetList.Add(
            new PuzzleMatchSet(matchingPieceInfoSet, matchPositionList, triggerPiecePosition, triggerMoveDirectionType));

    /// <summary>
    /// Looks at the cells that count after a match was reduced to its shape. Joined pieces outside
    /// that shape give false and can still form a later match.
    /// </summary>
    public bool IsMatchPosition(Vector2Int targetPosition)
    {
        foreach (var matchSet in _matchSetList)
        {
            if (matchSet.IsMatchPosition(targetPosition))
            {
                return true;
            }
        }

        return false;
    }

    public List<Vector2Int> GetMatchPositionList() =>
        [.. _matchSetList.SelectMany(matchSet => matchSet.MatchingPieceInfoList).Select(info => info.Position)];
}
