namespace Brindlecourt.Stages;

/// <summary>
/// Finds the move that a good player would make: the one that removes most of what the goals ask for, with an eye on the bombs that
/// it leaves.
/// </summary>
public sealed class MoveChooser(PuzzleStage stage)
{
    private const float PieceWorth = 1f;
    private const float GoalWorth = 3f;

    /// <summary>What a bomb on the board is worth, by its size: about half of what it will hit.</summary>
    private static readonly float[] BombWorths = [4f, 14f, 24f, 36f];

    /// <summary>None when nothing can be moved.</summary>
    public PuzzleHintInfo? FindBest()
    {
        var matches = MoveablePieceChecker.GetMovedAfterResults(stage, stage.SlotSet.GetMatchingPieceInfoSet(true))
            .Select(result => (Move: new PuzzleHintInfo(result), Worth: GetWorth(result)));
        var taps = stage.SlotSet.GetSlotList(PuzzlePieceType.Bomb).Where(static slot => slot.CanTouch)
            .Select(slot => (Move: new PuzzleHintInfo(slot.Position), Worth: GetWorth(GetHitSlots(slot, []))));
        var swaps = stage.SlotSet.GetSlotList(PuzzlePieceType.OneColorEraser).Where(static slot => slot.CanTouch)
            .SelectMany(GetEraserSwaps);
        return matches.Concat(taps).Concat(swaps).MaxBy(static move => move.Worth).Move ?? MoveablePieceChecker.GetHintInfo(stage);
    }

    private float GetWorth(PuzzleMatchResult result) => result.MatchSetList.Sum(match =>
        GetWorth(match.MatchingPieceInfoList.Select(info => stage.SlotSet.GetSlot(info.Position)!))
        + (match.MatchingPieceInfoList.Count < 4 ? 0f : BombWorths[Math.Min(match.MatchingPieceInfoList.Count - 4, 3)]));

    private static float GetWorth(IEnumerable<PuzzleSlot> slots) => slots.Sum(static slot => slot.Piece switch
    {
        null => 0f,
        PuzzleBomb bomb => -BombWorths[(int)bomb.BombType],
        var piece => PuzzlePieceFlyer.ExistGoal(piece) ? GoalWorth : PieceWorth,
    });

    /// <summary>All cells that the bomb hits, and those of the bombs that it sets off.</summary>
    private HashSet<PuzzleSlot> GetHitSlots(PuzzleSlot bombSlot, HashSet<PuzzleSlot> hitSlots)
    {
        hitSlots.Add(bombSlot);
        foreach (var position in ((PuzzleBomb)bombSlot.Piece!).GetExplosionRange(bombSlot.Position, isDelete: true))
        {
            if (stage.SlotSet.GetSlot(position) is { } slot && hitSlots.Add(slot) && slot.Piece is PuzzleBomb)
            {
                GetHitSlots(slot, hitSlots);
            }
        }

        return hitSlots;
    }

    private IEnumerable<(PuzzleHintInfo Move, float Worth)> GetEraserSwaps(PuzzleSlot eraserSlot)
    {
        foreach (var direction in Enum.GetValues<DirectionType>())
        {
            var position = DirectionTypeUtility.GetAdvancedVector2Int(eraserSlot.Position, direction, 1);
            if (stage.SlotSet.GetSlot(position) is not { CanTouch: true, Piece: { CanReplace: true } piece }
                || stage.Setting.MoatSetting.ExistMoat(eraserSlot.Position, position))
            {
                continue;
            }

            var hitSlots = new List<PuzzleSlot>();
            if (piece is PuzzleOneColorEraser)
            {
                stage.SlotSet.ExecuteActionInAllSlot(slot => hitSlots.AddRange(slot == null ? [] : [slot]));
            }
            else if (piece is MatchingPuzzlePiece matchingPiece)
            {
                hitSlots = PuzzleSlotUtility.GetMatchingPieceSlotList(stage, matchingPiece.MatchingPieceType);
            }

            // The eraser itself is worth waiting for a better moment.
            yield return (new PuzzleHintInfo(eraserSlot.Position, direction), GetWorth(hitSlots) - GoalWorth);
        }
    }
}
