namespace Brindlecourt;

/// <summary>
/// Passes each match on to what lies beside its pieces: areas, cells and pieces that break or wake up from it. Cells that an
/// eraser clears count like matched ones. What names no board speaks of the one in play.
/// </summary>
public static class AffectedToAdjacentMatchProcessor
{
    private static readonly DirectionType[] NeighborDirections =
        [DirectionType.Top, DirectionType.Bottom, DirectionType.Right, DirectionType.Left];

    public static bool IsDisappearingTogetherDisappearPiece => PuzzleStage.InPlay is { } stage && IsDisappearing(stage);

    /// <summary>For a new board, when all its gimmicks are in place.</summary>
    public static void Init(PuzzleStage stage)
    {
        var lamps = stage.GetActivity<Activity>().TogetherDisappearPieceSet = new PuzzleTogetherDisappearPieceSet(stage);
        foreach (var slot in stage.SlotSet.GetSlotList(PuzzlePieceType.TogetherDisappearPiece, isContainsUnderPiece: true))
        {
            var piece = PuzzleSlotUtility.GetPiece(slot, PuzzlePieceType.TogetherDisappearPiece, shouldCheckMatchingBlockType: false);
            lamps.AddSlot(slot, (PuzzleTogetherDisappearPiece)piece!);
        }

        stage.OccurredMatch += result => OnMatch(stage, result);
        PuzzleOneColorEraserPlayerCreator.DeletedPiece += (position, pieceInfo) => CheckOnMatchAtAdjacent(stage, position, pieceInfo);
    }

    /// <summary>Whether the lamps of the board go now. The end of the turn waits for it.</summary>
    public static bool IsDisappearing(PuzzleStage stage) => stage.GetActivity<Activity>().IsPlaying;

    public static void OnMatch(PuzzleStage stage, PuzzleMatchResult result)
    {
        // A hit can free a cell at once and so bring the next match before this one is through.
        var damagedAreaList = stage.GetActivity<Activity>().DamagedAreaList = [];
        foreach (var matchSet in result.MatchSetList)
        {
            var pieceInfo = new PuzzlePieceInfo(matchSet.MatchingPieceType);
            foreach (var matched in matchSet.MatchingPieceInfoList.Where(static matched => !matched.IsUnderBlockPiece))
            {
                CheckOnMatchAtAdjacent(stage, matched.Position, pieceInfo, result, damagedAreaList);
            }
        }
    }

    /// <summary>A one-colour eraser starts to clear its targets.</summary>
    public static void BeginDeleteByOneColorEraser(PuzzleStage stage) => stage.GetActivity<Activity>().DamagedAreaList = [];

    public static void OnDeleteByOneColorEraser(PuzzleStage stage, PuzzleSlot? slot)
    {
        if (slot?.Piece is { } piece and not PuzzleBlockPiece)
        {
            CheckOnMatchAtAdjacent(stage, slot.Position, new PuzzlePieceInfo(piece));
        }
    }

    /// <summary>The eraser itself counts as one of the pieces that it clears.</summary>
    public static void OnDeleteOneColorEraser(PuzzleStage stage, PuzzleSlot oneColorEraserSlot, PuzzleSlot targetSlot)
    {
        if (targetSlot.Piece is PuzzleObstaclePiece)
        {
            OnDeleteByOneColorEraser(stage, oneColorEraserSlot);
        }
        else if (targetSlot.Piece is MatchingPuzzlePiece piece)
        {
            CheckOnMatchAtAdjacent(stage, oneColorEraserSlot.Position, new PuzzlePieceInfo(piece));
        }
    }

    public static void CheckOnMatchAtAdjacent(Vector2Int position, PuzzlePieceInfo pieceInfo) =>
        CheckOnMatchAtAdjacent(PuzzleStage.InPlay!, position, pieceInfo);

    /// <summary>Hits what lies around one cell.</summary>
    /// <param name="pieceInfo">What was removed there.</param>
    public static void CheckOnMatchAtAdjacent(PuzzleStage stage, Vector2Int position, PuzzlePieceInfo pieceInfo) =>
        CheckOnMatchAtAdjacent(stage, position, pieceInfo, null, stage.GetActivity<Activity>().DamagedAreaList);

    /// <param name="ignored">A match does not hit its own cells.</param>
    private static void CheckOnMatchAtAdjacent(
        PuzzleStage stage, Vector2Int position, PuzzlePieceInfo pieceInfo, PuzzleMatchResult? ignored, List<PuzzleHiddenObjectArea> damagedAreaList)
    {
        foreach (var direction in NeighborDirections)
        {
            var neighbor = DirectionTypeUtility.GetAdvancedVector2Int(position, direction, 1);
            if (ignored == null || !ignored.IsMatchPosition(neighbor))
            {
                OnMatchAtAdjacent(stage, neighbor, pieceInfo, damagedAreaList);
            }
        }
    }

    private static void OnMatchAtAdjacent(
        PuzzleStage stage, Vector2Int position, PuzzlePieceInfo pieceInfo, List<PuzzleHiddenObjectArea> damagedAreaList)
    {
        stage.AreaGimmick.DamageArea(position, pieceInfo, PuzzleAreaGimmick.NO_BLAST);
        stage.TurnEndProcessorPlayer.FloorGimmick.DamageHiddenObjectAreaIfNeeded(position, damagedAreaList);
        var slot = stage.SlotSet.GetSlot(position);
        if (slot is IAffectedToAdjacentMatchPuzzleObject { ShouldAffectedToAdjacentMatch: true } affectedSlot)
        {
            // The cell protects the piece in it.
            affectedSlot.OnMatchAtAdjacent(null, null, null);
        }
        else if (slot?.Piece is IAffectedToAdjacentMatchPuzzleObject { ShouldAffectedToAdjacentMatch: true } piece
            && (!slot.IsLocked || (PuzzlePieceUtility.IsDamageLockType(slot.CurrentLockType) && piece.CancelAffectIfNeeded())))
        {
            piece.OnMatchAtAdjacent(pieceInfo, slot.Lock(PuzzleSlotLockType.AffectedToAdjacentMatch), () => Delete(stage, slot));
        }
    }

    private static void Delete(PuzzleStage stage, PuzzleSlot slot)
    {
        stage.DeletePiece(slot, shouldDamageSlot: true, null);
        stage.StartFallingPieceDecision();
        stage.MatchIfNeeded();
    }

    private sealed class Activity : IPuzzleStageActivity
    {
        public PuzzleTogetherDisappearPieceSet? TogetherDisappearPieceSet { get; set; }

        // Hidden-object areas take one hit from a match, and one from an eraser.
        public List<PuzzleHiddenObjectArea> DamagedAreaList { get; set; } = [];

        public bool IsPlaying => TogetherDisappearPieceSet is { IsDisappearing: true };
    }
}
