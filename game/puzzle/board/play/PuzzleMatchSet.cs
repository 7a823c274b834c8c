namespace Brindlecourt;

/// <summary>
/// One match: of all pieces that hang together in lines, the longest line through the trigger or the largest cross. The others
/// stay on the board.
/// </summary>
public sealed class PuzzleMatchSet
{
    /// <summary>A match of three is a line by itself.</summary>
    private const int LeastPiecesToReduce = 4;

    public PuzzleMatchSet(
        MatchingPieceInfoSet matchingPieceInfoSet,
        List<Vector2Int> matchPositionList,
        Vector2Int triggerPiecePosition,
        DirectionType triggerMoveDirectionType)
    {
        MatchingPieceInfoList = matchingPieceInfoSet.GetMatchingPieceInfoList(matchPositionList)
            .ConvertAll(info => new MatchingPieceInfo(info));
        TriggerPiecePosition = triggerPiecePosition;
        TriggerMoveDirectionType = triggerMoveDirectionType;
        if (MatchingPieceInfoList.Count >= LeastPiecesToReduce)
        {
            MatchingPieceInfoList = GetCountingShape();
        }
    }

    /// <summary>Copies, so that the match outlives the snapshot. Never empty.</summary>
    public List<MatchingPieceInfo> MatchingPieceInfoList { get; }

    public MatchingPuzzlePieceType MatchingPieceType => MatchingPieceInfoList[0].MatchingPieceType;

    /// <summary>The cell from which the match was found. It can lie outside the shape that counts.</summary>
    public Vector2Int TriggerPiecePosition { get; }

    /// <summary>The way in which the piece at the trigger arrived; up when nothing moved.</summary>
    public DirectionType TriggerMoveDirectionType { get; }

    public bool IsMatchPosition(Vector2Int targetPosition)
    {
        foreach (var info in MatchingPieceInfoList)
        {
            if (info.Position == targetPosition)
            {
                return true;
            }
        }

        return false;
    }

    public override string ToString() =>
        $"{MatchingPieceType} : {TriggerPiecePosition} : {TriggerMoveDirectionType}\n"
        + string.Concat(MatchingPieceInfoList.Select(info => $"{info.Position}({info.PieceType}), "));

    private List<MatchingPieceInfo> GetCountingShape()
    {
        var row = MatchingPieceInfoList.FindAll(info => info.Position.Y == TriggerPiecePosition.Y);
        var column = MatchingPieceInfoList.FindAll(info => info.Position.X == TriggerPiecePosition.X);
        var best = row.Count > column.Count ? row : column;
        foreach (var info in MatchingPieceInfoList)
        {
            var cross = GetCrossInfoList(info);
            if (cross.Count > best.Count)
            {
                best = cross;
            }
        }

        return best;
    }

    /// <summary>The centre with everything in its row and column, or the centre alone when one of them is too short.</summary>
    private List<MatchingPieceInfo> GetCrossInfoList(MatchingPieceInfo center)
    {
        var row = MatchingPieceInfoList.FindAll(info => info != center && info.Position.Y == center.Position.Y);
        var column = MatchingPieceInfoList.FindAll(info => info != center && info.Position.X == center.Position.X);
        return row.Count >= 2 && column.Count >= 2 ? [center, .. row, .. column] : [center];
    }
}
