namespace Brindlecourt;

/// <summary>The same for the board in play, with the best move there is.</summary>
public static partial class MoveablePieceChecker
{
    private static readonly DirectionType[] Directions = Enum.GetValues<DirectionType>();

    /// <summary>The move that matches most pieces; without one, a special piece to set off. None when nothing can be done.</summary>
    public static PuzzleHintInfo? GetHintInfo(PuzzleStage stage) => GetHintInfo(stage, stage.SlotSet.GetMatchingPieceInfoSet(true));

    /// <param name="matchingPieceInfoSet">The colours that the board has, or that a shuffle would give it.</param>
    public static PuzzleHintInfo? GetHintInfo(PuzzleStage stage, MatchingPieceInfoSet matchingPieceInfoSet)
    {
        // Of equal ones the first.
        var best = GetMovedAfterResults(stage, matchingPieceInfoSet).MaxBy(static result => result.FistMathPieceNum);
        return best != null ? new PuzzleHintInfo(best) : GetBombHintInfo(stage) ?? GetOneColorEraserHintInfo(stage);
    }

    /// <summary>What each possible swap would match. Swaps that match nothing are left out.</summary>
    public static List<PuzzleMatchResult> GetMovedAfterResults(PuzzleStage stage, MatchingPieceInfoSet matchingPieceInfoSet)
    {
        var results = new List<PuzzleMatchResult>();
        stage.SlotSet.ExecuteActionInAllSlot(slot =>
        {
            if (slot == null || matchingPieceInfoSet.GetMatchingPieceInfo(slot.Position) == null)
            {
                return;
            }

            foreach (var (neighbor, _) in GetReplaceableNeighbors(stage, slot))
            {
                var result = PuzzleMatchChecker.Check(matchingPieceInfoSet, new PuzzleSlotInfo(slot), new PuzzleSlotInfo(neighbor));
                if (result.IsMatch)
                {
                    results.Add(result);
                }
            }
        });
        return results;
    }

    private static PuzzleHintInfo? GetBombHintInfo(PuzzleStage stage) =>
        stage.SlotSet.GetSlotList(PuzzlePieceType.Bomb).Find(CanReplacePiece) is { } slot ? new PuzzleHintInfo(slot.Position) : null;

    private static PuzzleHintInfo? GetOneColorEraserHintInfo(PuzzleStage stage)
    {
        foreach (var slot in stage.SlotSet.GetSlotList(PuzzlePieceType.OneColorEraser))
        {
            foreach (var (neighbor, directionType) in GetReplaceableNeighbors(stage, slot))
            {
                if (PuzzlePieceGimmickPlayer.CanPlayOneColorEraser(neighbor))
                {
                    return new PuzzleHintInfo(slot.Position, directionType);
                }
            }
        }

        return null;
    }

    private static IEnumerable<(PuzzleSlot Neighbor, DirectionType DirectionType)> GetReplaceableNeighbors(
        PuzzleStage stage, PuzzleSlot slot)
    {
        if (!CanReplacePiece(slot))
        {
            yield break;
        }

        foreach (var directionType in Directions)
        {
            if (stage.SlotSet.GetSlot(DirectionTypeUtility.GetAdvancedVector2Int(slot.Position, directionType, 1)) is { } neighbor
                && CanReplacePiece(neighbor)
                && !stage.Setting.MoatSetting.ExistMoat(slot.Position, neighbor.Position))
            {
                yield return (neighbor, directionType);
            }
        }
    }

    /// <summary>Whether the player can move what is in the cell. An empty cell takes a neighbour's piece.</summary>
    private static bool CanReplacePiece(PuzzleSlot slot) =>
        !slot.IsLocked && PuzzleSlotUtility.CanPutPiece(slot) && slot.Piece is null or { CanReplace: true };
}
