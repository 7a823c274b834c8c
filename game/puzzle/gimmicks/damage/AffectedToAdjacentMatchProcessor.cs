namespace Brindlecourt;

/// <summary>
/// Passes each match on to what lies beside its pieces: areas, cells and pieces that break or wake up from it. Cells that an
/// eraser clears count like matched ones.
/// </summary>
public static class AffectedToAdjacentMatchProcessor
{
    private static readonly DirectionType[] NeighborDirections =
        [DirectionType.Top, DirectionType.Bottom, DirectionType.Right, DirectionType.Left];

    /// <summary>The end of the turn waits for it.</summary>
    public static bool IsDisappearingTogetherDisappearPiece => ThisRun.TogetherDisappearPieceSet is { IsDisappearing: true };

    private static RunValues ThisRun => RunState.Of<RunValues>();

    /// <summary>For a new board, when all its gimmicks are in place.</summary>
    public static void Init(PuzzleStage stage)
    {
        ThisRun.Stage = stage;
        ThisRun.TogetherDisappearPieceSet = new PuzzleTogetherDisappearPieceSet(stage);
        foreach (var slot in stage.SlotSet.GetSlotList(PuzzlePieceType.TogetherDisappearPiece, isContainsUnderPiece: true))
        {
            var piece = PuzzleSlotUtility.GetPiece(slot, PuzzlePieceType.TogetherDisappearPiece, shouldCheckMatchingBlockType: false);
            ThisRun.TogetherDisappearPieceSet.AddSlot(slot, (PuzzleTogetherDisappearPiece)piece!);
        }
    }

    public static void OnMatch(PuzzleMatchResult result)
    {
        // A hit can free a cell at once and so bring the next match before this one is through.
        var damagedAreaList = ThisRun.DamagedAreaList = [];
        foreach (var matchSet in result.MatchSetList)
        {
            var pieceInfo = new PuzzlePieceInfo(matchSet.MatchingPieceType);
            foreach (var matched in matchSet.MatchingPieceInfoList.Where(static matched => !matched.IsUnderBlockPiece))
            {
                CheckOnMatchAtAdjacent(matched.Position, pieceInfo, result, damagedAreaList);
            }
        }
    }

    /// <summary>A one-colour eraser starts to clear its targets.</summary>
    public static void BeginDeleteByOneColorEraser() => ThisRun.DamagedAreaList = [];

    public static void OnDeleteByOneColorEraser(PuzzleSlot? slot)
    {
        if (slot?.Piece is { } piece and not PuzzleBlockPiece)
        {
            CheckOnMatchAtAdjacent(slot.Position, new PuzzlePieceInfo(piece));
        }
    }

    /// <summary>The eraser itself counts as one of the pieces that it clears.</summary>
    public static void OnDeleteOneColorEraser(PuzzleSlot oneColorEraserSlot, PuzzleSlot targetSlot)
    {
        if (targetSlot.Piece is PuzzleObstaclePiece)
        {
            OnDeleteByOneColorEraser(oneColorEraserSlot);
        }
        else if (targetSlot.Piece is MatchingPuzzlePiece piece)
        {
            CheckOnMatchAtAdjacent(oneColorEraserSlot.Position, new PuzzlePieceInfo(piece));
        }
    }

    /// <summary>Hits what lies around one cell.</summary>
    /// <param name="pieceInfo">What was removed there.</param>
    public static void CheckOnMatchAtAdjacent(Vector2Int position, PuzzlePieceInfo pieceInfo) =>
        CheckOnMatchAtAdjacent(position, pieceInfo, null, ThisRun.DamagedAreaList);

    /// <param name="ignored">A match does not hit its own cells.</param>
    private static void CheckOnMatchAtAdjacent(
        Vector2Int position, PuzzlePieceInfo pieceInfo, PuzzleMatchResult? ignored, List<PuzzleHiddenObjectArea> damagedAreaList)
    {
        foreach (var direction in NeighborDirections)
        {
            var neighbor = DirectionTypeUtility.GetAdvancedVector2Int(position, direction, 1);
            if (ignored == null || !ignored.IsMatchPosition(neighbor))
            {
                OnMatchAtAdjacent(neighbor, pieceInfo, damagedAreaList);
            }
        }
    }

    private static void OnMatchAtAdjacent(
        Vector2Int position, PuzzlePieceInfo pieceInfo, List<PuzzleHiddenObjectArea> damagedAreaList)
    {
        ThisRun.Stage.AreaGimmick.DamageArea(position, pieceInfo, PuzzleAreaGimmick.NO_BLAST);
        ThisRun.Stage.TurnEndProcessorPlayer.FloorGimmick.DamageHiddenObjectAreaIfNeeded(position, damagedAreaList);
        var slot = ThisRun.Stage.SlotSet.GetSlot(position);
        if (slot is IAffectedToAdjacentMatchPuzzleObject { ShouldAffectedToAdjacentMatch: true } affectedSlot)
        {
            // The cell protects the piece in it.
            affectedSlot.OnMatchAtAdjacent(null, null, null);
        }
        else if (slot?.Piece is IAffectedToAdjacentMatchPuzzleObject { ShouldAffectedToAdjacentMatch: true } piece
            && (!slot.IsLocked || (PuzzlePieceUtility.IsDamageLockType(slot.CurrentLockType) && piece.CancelAffectIfNeeded())))
        {
            piece.OnMatchAtAdjacent(pieceInfo, slot.Lock(PuzzleSlotLockType.AffectedToAdjacentMatch), () => Delete(slot));
        }
    }

    private static void Delete(PuzzleSlot slot)
    {
        ThisRun.Stage.DeletePiece(slot, shouldDamageSlot: true, null);
        ThisRun.Stage.StartFallingPieceDecision();
        ThisRun.Stage.MatchIfNeeded();
    }

    private sealed class RunValues
    {
        // Once in each run, for the erasers' event ends with the run too.
        public RunValues() => PuzzleOneColorEraserPlayerCreator.DeletedPiece += CheckOnMatchAtAdjacent;

        public PuzzleStage Stage { get; set; } = null!;

        public PuzzleTogetherDisappearPieceSet? TogetherDisappearPieceSet { get; set; }

        // Hidden-object areas take one hit from a match, and one from an eraser.
        public List<PuzzleHiddenObjectArea> DamagedAreaList { get; set; } = [];
    }
}
