namespace Brindlecourt;

/// <summary>One lesson on how the game is played. Its cells are those of the stages 1 to 3.</summary>
public sealed record PuzzleBasicOperationTutorialInfo(PuzzleBasicOperationType BasicOperationType)
{
    /// <summary>The stage that begins with it or, for a first appearance, the first one on which it may come.</summary>
    public int StageNo => BasicOperationType switch
    {
        PuzzleBasicOperationType.TreeMatch or PuzzleBasicOperationType.Clear => 1,
        PuzzleBasicOperationType.FiveMatch or PuzzleBasicOperationType.MediumBomb => 3,
        PuzzleBasicOperationType.ActionCount or PuzzleBasicOperationType.Gauge or PuzzleBasicOperationType.OneColorEraser => 4,
        PuzzleBasicOperationType.LargeBomb or PuzzleBasicOperationType.OversizedBomb => 5,
        _ => 2,
    };

    /// <summary>It waits until the player has made its piece.</summary>
    public bool IsFirstAppearance => BasicOperationType
        is PuzzleBasicOperationType.LargeBomb or PuzzleBasicOperationType.OversizedBomb or PuzzleBasicOperationType.OneColorEraser;

    /// <summary>Any later firework can be tapped as well as the one that its stage leads to.</summary>
    public bool CanWait => IsFirstAppearance || BasicOperationType == PuzzleBasicOperationType.TapSmallBomb;

    public bool IsTopMessage => BasicOperationType is PuzzleBasicOperationType.Clear or PuzzleBasicOperationType.ActionCount;

    /// <summary>The cells that stay bright for a move.</summary>
    public static List<Vector2Int> GetMaskPositions(PuzzleHintInfo move) => [.. move.MatchSlotPositionList.Union(GetMovePositions(move))];

    /// <summary>Where the finger begins and, for a swap, where it ends.</summary>
    public static List<Vector2Int> GetMovePositions(PuzzleHintInfo move) => move.IsSwap
        ? [move.TriggerPiecePosition, DirectionTypeUtility.GetAdvancedVector2Int(move.TriggerPiecePosition, move.TriggerMoveDirectionType, 1)]
        : [move.TriggerPiecePosition];

    public string GetMessage() => PuzzleTutorialUtility.GetBasicOperationMessage(BasicOperationType);

    /// <summary>The move that the lesson asks for; none when a tap anywhere closes it.</summary>
    public PuzzleHintInfo? GetTargetSlotPositionList(PuzzleStage stage) => BasicOperationType switch
    {
        PuzzleBasicOperationType.TreeMatch => new(new(7, 7), DirectionType.Left, [new(7, 7), new(6, 8), new(6, 6)]),
        PuzzleBasicOperationType.FourMatch1 => new(new(1, 5), DirectionType.Right, [new(1, 5), new(2, 4), new(2, 6), new(2, 7)]),
        PuzzleBasicOperationType.SwipeSmallBomb => new(new(2, 4), DirectionType.Top),
        PuzzleBasicOperationType.FourMatch2 => new(new(7, 3), DirectionType.Top, [new(7, 3), new(6, 4), new(5, 4), new(8, 4)]),
        PuzzleBasicOperationType.TapSmallBomb => new(FindFirework(stage, new(7, 4))),
        PuzzleBasicOperationType.FiveMatch => new(new(3, 6), DirectionType.Left, [new(3, 6), new(2, 7), new(2, 8), new(0, 6), new(1, 6)]),
        PuzzleBasicOperationType.MediumBomb => new(new(2, 6), DirectionType.Right),
        _ => null,
    };

    /// <summary>Whether the pieces of its move stand in their cells: a firework, or a line's worth of one colour.</summary>
    public bool IsPossibleOn(PuzzleStage stage)
    {
        if (GetTargetSlotPositionList(stage) is not { } move)
        {
            return true;
        }

        var pieces = move.MatchSlotPositionList.Union([move.TriggerPiecePosition]).Select(position => stage.SlotSet.GetSlot(position)?.Piece).ToList();
        return pieces is [PuzzleBomb]
            || (pieces is [PuzzleBasicPiece first, _, ..]
                && pieces.TrueForAll(piece => piece is PuzzleBasicPiece other && other.MatchingPieceType == first.MatchingPieceType));
    }

    /// <summary>The very first swap may be tried with every bright cell.</summary>
    public void UpdateSlotRayCaster(PuzzleSlotRayCaster slotRayCaster, PuzzleHintInfo move) => slotRayCaster.SetTargetSlotPositionList(
        BasicOperationType == PuzzleBasicOperationType.TreeMatch ? GetMaskPositions(move) : GetMovePositions(move));

    /// <summary>Whether the cell holds the piece whose first appearance this is.</summary>
    public bool IsAbout(PuzzleSlot slot) => (BasicOperationType, slot.Piece)
        is (PuzzleBasicOperationType.LargeBomb, PuzzleBomb { BombType: PuzzleBombType.Large })
        or (PuzzleBasicOperationType.OversizedBomb, PuzzleBomb { BombType: PuzzleBombType.Oversized })
        or (PuzzleBasicOperationType.OneColorEraser, PuzzleOneColorEraser);

    private static Vector2Int FindFirework(PuzzleStage stage, Vector2Int expected) => stage.SlotSet.GetSlot(expected)?.Piece is PuzzleBomb
        ? expected
        : stage.SlotSet.GetSlotList(PuzzlePieceType.Bomb).Find(static slot => slot.CanTouch)?.Position ?? expected;
}
