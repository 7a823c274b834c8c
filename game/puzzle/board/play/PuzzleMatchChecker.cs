/*
 * Each check runs one or more searches over a snapshot of the board and gathers the matches in one
 * result. A search starts at a cell, follows its colour along row and column, keeps lines that are
 * long enough, and repeats this from every cell so joined. Cells that count in an earlier match of
 * the same result are closed to later searches, so the order of the starting cells can decide
 * which match gets a shared piece.
 */
namespace Brindlecourt;

/// <summary>Finds lines of three or more pieces of one colour, and joins lines that share a piece into one match.</summary>
public static class PuzzleMatchChecker
{
    private const int LeastPiecesInMatch = 3;

    /// <summary>Searches the whole board.</summary>
    public static PuzzleMatchResult Check(MatchingPieceInfoSet matchingPieceInfoSet) =>
        Check(matchingPieceInfoSet, matchingPieceInfoSet.GetPositionList());

    public static PuzzleMatchResult Check(MatchingPieceInfoSet matchingPieceInfoSet, Vector2Int position) =>
        Check(matchingPieceInfoSet, [position]);

    /// <summary>Searches from these cells, in their order.</summary>
    public static PuzzleMatchResult Check(MatchingPieceInfoSet matchingPieceInfoSet, List<Vector2Int> positionList)
    {
        var search = new Search(matchingPieceInfoSet);
        // While nothing has matched, searching a repeated cell again just finds nothing again, so
        // the scan with IndexOf is left out.
        for (var i = 0; i < positionList.Count; i++)
        {
            // A second search from a cell could join what the first match left over.
            if (!search.Result.IsMatch || positionList.IndexOf(positionList[i]) == i)
            {
                search.From(positionList[i], DirectionType.Top);
            }
        }

        return search.Result;
    }

    /// <summary>
    /// The matches that a swap would make: first the one through the cell of A, then the one through the cell of B.
    /// </summary>
    public static PuzzleMatchResult Check(MatchingPieceInfoSet matchingPieceInfoSet, PuzzleSlotInfo infoA, PuzzleSlotInfo infoB)
    {
        var search = new Search(matchingPieceInfoSet);
        // The swap is made in the caller's snapshot, so both searches must run before the second
        // Replace undoes it. Each direction points from the cell that the piece left to the one it
        // now stands in.
        matchingPieceInfoSet.Replace(infoA.Position, infoB.Position);
        search.From(infoA.Position, DirectionTypeUtility.GetDirectionType(infoB.Position, infoA.Position));
        search.From(infoB.Position, DirectionTypeUtility.GetDirectionType(infoA.Position, infoB.Position));
        matchingPieceInfoSet.Replace(infoA.Position, infoB.Position);
        return search.Result;
    }

    private sealed class Search(MatchingPieceInfoSet infoSet)
    {
        private readonly List<Vector2Int> _matched = [];
        private readonly List<Vector2Int> _line = [];

        public PuzzleMatchResult Result { get; } = new();

        public void From(Vector2Int position, DirectionType moveDirectionType)
        {
            if (infoSet.GetMatchingPieceInfo(position) is not { } info || Result.IsMatchPosition(position))
            {
                return;
            }

            _matched.Clear();
            _matched.Add(position);
            JoinLinesThrough(position, info.MatchingPieceType);
            if (_matched.Count >= LeastPiecesInMatch)
            {
                Result.Set(infoSet, _matched, position, moveDirectionType);
            }
        }

        private void JoinLinesThrough(Vector2Int position, MatchingPuzzlePieceType color)
        {
            // The bounds are taken before recursing, because deeper calls append to the same list.
            // From (0,0), a row to (2,0) joins two cells; then (2,0) adds (2,1) and (2,2), which
            // makes five.
            var firstJoined = _matched.Count;
            JoinLine(position, DirectionType.Right, DirectionType.Left, color);
            JoinLine(position, DirectionType.Top, DirectionType.Bottom, color);
            var afterJoined = _matched.Count;
            for (var i = firstJoined; i < afterJoined; i++)
            {
                JoinLinesThrough(_matched[i], color);
            }
        }

        private void JoinLine(Vector2Int position, DirectionType forth, DirectionType back, MatchingPuzzlePieceType color)
        {
            _line.Clear();
            Follow(position, forth, color);
            Follow(position, back, color);
            // The line leaves out the cell it runs through, so one piece on either side is enough
            // for three.
            if (_line.Count >= LeastPiecesInMatch - 1)
            {
                _matched.AddRange(_line);
            }
        }

        private void Follow(Vector2Int position, DirectionType directionType, MatchingPuzzlePieceType color)
        {
            while (true)
            {
                DirectionTypeUtility.Advance(ref position, directionType, 1);
                // A cell without a matching piece gives null, which differs from any colour and
                // ends the line.
                if (infoSet.GetMatchingPieceInfo(position)?.MatchingPieceType != color
                    || _matched.Contains(position)
                    || Result.IsMatchPosition(position))
                {
                    return;
                }

                _line.Add(position);
            }
        }
    }
}
