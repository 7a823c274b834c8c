namespace Brindlecourt;

/// <summary>Makes the matches of pieces that have landed, and lets them wait for neighbours that would make them better.</summary>
public sealed class PuzzleLandingMatcher(PuzzleStage stage)
{
    /// <summary>How long a landed piece waits for neighbours that are about to land, so that one match takes them all.</summary>
    private const float MatchWaitSeconds = 0.1f;

    private readonly Dictionary<Vector2Int, float> _waitingMatchSlotPositionDict = [];

    /// <summary>Makes the match that a piece completes where it stands, unless a neighbour will complete it better.</summary>
    public bool MatchIfLanded(PuzzleSlot? targetSlot)
    {
        if (targetSlot is not { IsLocked: false } slot
            || PuzzleSlotUtility.GetMatchingPieceIfNeeded(slot) is not { } matchingPiece)
        {
            return false;
        }

        for (var x = -1; x <= 1; x++)
        {
            if (ExistFaller(slot.Position, x) || ExistFaller(slot.Position, matchingPiece.MatchingPieceType, x))
            {
                return false;
            }
        }

        return MatchIfNeeded(slot.Position) != null;
    }

    /// <summary>Once a frame.</summary>
    public void MatchWaitingSlots(float deltaTime)
    {
        if (_waitingMatchSlotPositionDict.Count == 0)
        {
            return;
        }

        foreach (var position in _waitingMatchSlotPositionDict.Keys.ToList())
        {
            var rest = _waitingMatchSlotPositionDict[position] - deltaTime;
            _waitingMatchSlotPositionDict[position] = rest;
            if (rest > 0f)
            {
                continue;
            }

            _waitingMatchSlotPositionDict.Remove(position);
            if (MatchIfNeeded(position) is { } result)
            {
                // The others wait for the next frame: this match may have changed what they would find.
                result.GetMatchPositionList().ForEach(matched => _waitingMatchSlotPositionDict.Remove(matched));
                return;
            }
        }
    }

    /// <summary>Whether a cell beside or above is being filled. Then the check is made a little later.</summary>
    private bool ExistFaller(Vector2Int targetPosition, int x)
    {
        var beside = targetPosition with { X = targetPosition.X + x };
        if ((x == 0 || !IsFalling(beside)) && !IsFalling(beside with { Y = beside.Y + 1 }))
        {
            return false;
        }

        _waitingMatchSlotPositionDict[targetPosition] = MatchWaitSeconds;
        return true;
    }

    /// <summary>
    /// Whether a piece of the same colour is about to land beside the cell, so that its own check will find the match.
    /// </summary>
    private bool ExistFaller(Vector2Int targetPosition, MatchingPuzzlePieceType color, int x)
    {
        // Where the line goes on to this side, its end counts.
        while (x != 0 && IsLyingStill(targetPosition with { X = targetPosition.X + x }, color))
        {
            x += Math.Sign(x);
        }

        var fallerNum = 0;
        for (var y = x == 0 ? 1 : 0; y <= 2; y++)
        {
            var position = new Vector2Int(targetPosition.X + x, targetPosition.Y + y);
            if (stage.SlotSet.GetSlot(position) is not { } slot)
            {
                return false;
            }

            if (slot.CanPutPiece)
            {
                continue;
            }

            if (!slot.IsLockedFor(PuzzleSlotLockType.Fall))
            {
                return false;
            }

            fallerNum++;
            var isPassing = stage.SlotSet.GetSlot(position with { Y = targetPosition.Y - fallerNum }) is { CanPutPiece: true };
            if (!isPassing)
            {
                return IsColor(position, color)
                    && IsColor(new Vector2Int(targetPosition.X - x, targetPosition.Y - y), color);
            }
        }

        return false;
    }

    private bool IsLyingStill(Vector2Int position, MatchingPuzzlePieceType color) =>
        stage.SlotSet.GetSlot(position) is { CanPutPiece: false } && !IsFalling(position) && IsColor(position, color);

    private bool IsFalling(Vector2Int position) =>
        stage.SlotSet.GetSlot(position)?.IsLockedFor(PuzzleSlotLockType.Fall) ?? false;

    private bool IsColor(Vector2Int position, MatchingPuzzlePieceType color) =>
        stage.SlotSet.GetSlot(position) is { } slot && PuzzleSlotUtility.GetMatchingPieceIfNeeded(slot)?.MatchingPieceType == color;

    private PuzzleMatchResult? MatchIfNeeded(Vector2Int targetPosition)
    {
        var result = PuzzleMatchChecker.Check(stage.SlotSet.GetMatchingPieceInfoSet(true), targetPosition);
        if (!result.IsMatch)
        {
            return null;
        }

        stage.OnMatch(result);
        return result;
    }
}
