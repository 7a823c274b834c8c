namespace Brindlecourt;

/// <summary>A move that the player can make: a piece to swap or to tap, and what would match then.</summary>
public sealed class PuzzleHintInfo
{
    /// <summary>A swap.</summary>
    public PuzzleHintInfo(
        Vector2Int triggerPiecePosition, DirectionType triggerMoveDirectionType, IEnumerable<Vector2Int> matchSlotPositionList)
    {
        IsSwap = true;
        TriggerPiecePosition = triggerPiecePosition;
        TriggerMoveDirectionType = triggerMoveDirectionType;
        MatchSlotPositionList = [.. matchSlotPositionList];
    }

    /// <summary>The swap that gives the first match of this result.</summary>
    public PuzzleHintInfo(PuzzleMatchResult result)
        : this(
            DirectionTypeUtility.GetAdvancedVector2Int(
                result.FistMatchSet!.TriggerPiecePosition,
                DirectionTypeUtility.GetReverseDirectionType(result.FistMatchSet.TriggerMoveDirectionType),
                1),
            result.FistMatchSet.TriggerMoveDirectionType,
            result.FistMatchSet.MatchingPieceInfoList.Select(info => info.Position)
                .Where(position => position != result.FistMatchSet.TriggerPiecePosition))
    {
    }

    /// <summary>The swap of a special piece that needs no match.</summary>
    public PuzzleHintInfo(Vector2Int triggerPiecePosition, DirectionType directionType)
        : this(triggerPiecePosition, directionType, [triggerPiecePosition])
    {
    }

    /// <summary>A tap.</summary>
    public PuzzleHintInfo(Vector2Int triggerPiecePosition)
    {
        TriggerPiecePosition = triggerPiecePosition;
        MatchSlotPositionList = [];
    }

    public bool IsSwap { get; }

    /// <summary>The cell of the piece to be moved or tapped, as the board is now.</summary>
    public Vector2Int TriggerPiecePosition { get; }

    public DirectionType TriggerMoveDirectionType { get; }

    /// <summary>The other cells that take part.</summary>
    public IReadOnlyList<Vector2Int> MatchSlotPositionList { get; }
}
