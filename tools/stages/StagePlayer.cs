/*
 * Chooses the next move for one stage and leaves playing it to the caller. Choose first makes sure
 * that a move exists, then scores the matches, bomb moves and eraser moves as one lazy sequence
 * and returns the move of highest worth. The scores come from a HitWorth over the same stage, plus
 * a bonus for matches that make fireworks. A casual player may skip the scoring and take a random
 * move instead.
 */
namespace Brindlecourt.Stages;

/// <summary>
/// Plays like a sensible person: sees every move, but only one move ahead, goes for the goals, and keeps fireworks until they are
/// worth their move.
/// </summary>
/// <param name="isCasual">Whether it thinks at every other move only, and else takes any match or firework.</param>
internal sealed class StagePlayer(PuzzleStage stage, bool isCasual = false)
{
    /// <summary>What a new firework promises, from the smallest.</summary>
    private static readonly float[] BombWorths = [3f, 7f, 10f, 14f];

    private static readonly DirectionType[] Directions = Enum.GetValues<DirectionType>();

    private readonly HitWorth _hitWorth = new(stage);

    /// <summary>None when nothing can be moved.</summary>
    public PuzzleHintInfo? Choose()
    {
        if (MoveablePieceChecker.GetHintInfo(stage) is not { } hint)
        {
            return null;
        }

        // A casual turn where TakeAny finds nothing falls through to the full search. The hint
        // counts only if GetMoves yields nothing, where MaxBy would otherwise throw; it does not
        // compete with moves of negative worth.
        return (isCasual && Chance.Range(0, 2) == 0 ? TakeAny() : null)
            ?? GetMoves().DefaultIfEmpty((Worth: 0f, Move: hint)).MaxBy(static choice => choice.Worth).Move;
    }

    private PuzzleHintInfo? TakeAny()
    {
        var bombs = stage.SlotSet.GetSlotList(PuzzlePieceType.Bomb).FindAll(static slot => slot.CanTouch);
        // Even with bombs at hand, two times in three a match is sought instead. If there is none,
        // the result is null although a bomb could go off.
        if (bombs.Count > 0 && Chance.Range(0, 3) == 0)
        {
            return new PuzzleHintInfo(bombs[Chance.Range(0, bombs.Count)].Position);
        }

        var matches = MoveablePieceChecker.GetMovedAfterResults(stage, stage.SlotSet.GetMatchingPieceInfoSet(true));
        return matches.Count > 0 ? new PuzzleHintInfo(matches[Chance.Range(0, matches.Count)]) : null;
    }

    private IEnumerable<(float Worth, PuzzleHintInfo Move)> GetMoves()
    {
        var matches = MoveablePieceChecker.GetMovedAfterResults(stage, stage.SlotSet.GetMatchingPieceInfoSet(true))
            .Select(result => (Result: result, Move: new PuzzleHintInfo(result)))
            .Select(choice => (GetWorth(choice.Result) + GetSwapWorth(choice.Move), choice.Move));
        return matches.Concat(GetBombMoves()).Concat(GetEraserMoves());
    }

    private float GetWorth(PuzzleMatchResult result)
    {
        var cells = result.GetMatchPositionList();
        // A match of 3 gives -1 and earns no bonus, 4 gives index 0 and 3f, 5 gives 7f, and 7 or
        // more stay at the last entry, 14f.
        var bombs = result.MatchSetList.Select(static match => match.MatchingPieceInfoList.Count - 4)
            .Where(static size => size >= 0).Sum(static size => BombWorths[Math.Min(size, BombWorths.Length - 1)]);
        return bombs + result.MatchSetList.Sum(match => _hitWorth.OfMatch(match.MatchingPieceInfoList, match.MatchingPieceType, cells));
    }

    private float GetSwapWorth(PuzzleHintInfo move) => _hitWorth.OfSwap(
        move.TriggerPiecePosition, DirectionTypeUtility.GetAdvancedVector2Int(move.TriggerPiecePosition, move.TriggerMoveDirectionType, 1));

    /// <summary>A bomb can go off where it is, or be swapped to a better place.</summary>
    private IEnumerable<(float Worth, PuzzleHintInfo Move)> GetBombMoves()
    {
        foreach (var slot in stage.SlotSet.GetSlotList(PuzzlePieceType.Bomb).Where(static slot => !slot.IsLocked))
        {
            var bomb = (PuzzleBomb)slot.Piece!;
            // Equal start and end positions stand for going off in place, and the hint then
            // carries no direction.
            yield return (_hitWorth.OfBomb(bomb, slot.Position, slot.Position), new PuzzleHintInfo(slot.Position));
            foreach (var (direction, neighbor) in GetSwaps(slot))
            {
                yield return (_hitWorth.OfBomb(bomb, slot.Position, neighbor.Position), new PuzzleHintInfo(slot.Position, direction));
            }
        }
    }

    private IEnumerable<(float Worth, PuzzleHintInfo Move)> GetEraserMoves()
    {
        foreach (var slot in stage.SlotSet.GetSlotList(PuzzlePieceType.OneColorEraser).Where(static slot => !slot.IsLocked))
        {
            foreach (var (direction, neighbor) in GetSwaps(slot).Where(static swap => PuzzlePieceGimmickPlayer.CanPlayOneColorEraser(swap.Slot)))
            {
                yield return (_hitWorth.OfEraser(neighbor.Piece!), new PuzzleHintInfo(slot.Position, direction));
            }
        }
    }

    /// <summary>
    /// The pattern also drops a missing neighbor and a slot without a piece, so callers may use
    /// neighbor.Piece without a null check. Whether the slot itself is locked is left to them.
    /// </summary>
    private IEnumerable<(DirectionType Direction, PuzzleSlot Slot)> GetSwaps(PuzzleSlot slot) =>
        from direction in Directions
        let neighbor = stage.SlotSet.GetSlot(DirectionTypeUtility.GetAdvancedVector2Int(slot.Position, direction, 1))
        where neighbor is { IsLocked: false, Piece.CanReplace: true }
            && !stage.Setting.MoatSetting.ExistMoat(slot.Position, neighbor.Position)
        select (direction, neighbor);
}
