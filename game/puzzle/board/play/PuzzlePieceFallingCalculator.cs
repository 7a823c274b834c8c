namespace Brindlecourt;

/// <summary>
/// Where a piece falls: straight down through gaps and warps, or past something that does not fall, but only into a cell that
/// nothing can come straight down into.
/// </summary>
public static class PuzzlePieceFallingCalculator
{
    private static readonly int[] FALL_X_LIST1 = [0, -1, 1];
    private static readonly int[] FALL_X_LIST2 = [0, 1, -1];
    private static readonly int[] SPAWN_X_LIST = [0];

    /// <summary>Where a new piece at a spawn cell would fall now; the spawn cell itself when it has to wait.</summary>
    public static Vector2Int GetFallSlotPosition(PuzzleStage stage, Vector2Int spawnPosition) =>
        GetFallSlotIfneeded(stage, spawnPosition, isSpawn: true)?.Slot.Position ?? spawnPosition;

    /// <summary>None when the cell's piece stays.</summary>
    public static PuzzleFallTarget? GetFallSlotIfneeded(PuzzleStage stage, PuzzleSlot fromPuzzleSlot) =>
        fromPuzzleSlot is { IsLocked: false, Piece: { IsMoving: false, CanFall: true } }
            ? GetFallSlotIfneeded(stage, fromPuzzleSlot.Position, isSpawn: false)
            : null;

    /// <param name="isSpawn">Whether the piece only waits to come in, which it does straight down.</param>
    public static PuzzleFallTarget? GetFallSlotIfneeded(PuzzleStage stage, Vector2Int fromSlotPosition, bool isSpawn)
    {
        var xList = isSpawn ? SPAWN_X_LIST : ProbabilityCalculator.DetectFromPercent(50) ? FALL_X_LIST1 : FALL_X_LIST2;
        foreach (var x in xList)
        {
            if (GetFallTargetSlotIfNeeded(stage, fromSlotPosition, x) is { } target)
            {
                return target;
            }
        }

        return null;
    }

    /// <param name="x">0 for straight down, -1 or 1 for a slide to that side.</param>
    private static PuzzleFallTarget? GetFallTargetSlotIfNeeded(PuzzleStage stage, Vector2Int fromPosition, int x)
    {
        var setting = stage.Setting;
        var previous = fromPosition;
        var next = fromPosition with { X = fromPosition.X + x };
        Vector2Int? warpEntrance = null;

        // Warps can lead in a circle. A way with more steps than there are cells has been in one of them twice.
        for (var rest = CountCells(stage); rest > 0; rest--)
        {
            next = next with { Y = previous.Y - 1 };
            if (stage.SlotSet.GetSlot(next) is not { } slot || setting.MoatSetting.ExistMoat(previous, next))
            {
                return null;
            }

            if (setting.WarpSetting.GetInfoFromEntrance(next) is { } warp)
            {
                var exit = warp.ExitPosition;
                var below = stage.SlotSet.GetSlot(exit with { Y = exit.Y - 1 });
                if (x != 0 || below == null || !stage.TurnEndProcessorPlayer.WarpSlotPassingNumCounter.CanPass(next))
                {
                    return null;
                }

                warpEntrance ??= next;
                slot = below;
                next = below.Position;
                previous = next;
            }

            previous = previous with { Y = next.Y };
            if (slot.CanPutPiece)
            {
                return x == 0 || CanDiagonallyFall(stage, next) ? new PuzzleFallTarget(slot, warpEntrance) : null;
            }

            if (!slot.CanPassPiece)
            {
                return null;
            }
        }

        return null;
    }

    private static bool CanDiagonallyFall(PuzzleStage stage, Vector2Int targetPosition)
    {
        if (ExistOnSpawn(stage, targetPosition) || ExistEnabledOnWarpExit(stage, targetPosition))
        {
            return false;
        }

        var lower = targetPosition;
        for (var rest = CountCells(stage); rest > 0; rest--)
        {
            var upper = lower with { Y = lower.Y + 1 };
            if (upper.Y > stage.SlotSet.PositionMax.Y
                || stage.Setting.MoatSetting.ExistMoat(lower, upper)
                || stage.SlotSet.GetSlot(upper) is not { } slot
                || !CanFall(slot))
            {
                return true;
            }

            if (stage.Setting.WarpSetting.ExistsExit(upper))
            {
                lower = slot.RelatedPosition;
            }
            else if (slot.Piece != null)
            {
                return false;
            }
            else
            {
                lower = upper;
            }
        }

        return true;
    }

    /// <summary>Whether a piece is about to come out of a warp just above the cell.</summary>
    private static bool ExistEnabledOnWarpExit(PuzzleStage stage, Vector2Int targetPosition)
    {
        var above = targetPosition with { Y = targetPosition.Y + 1 };
        return stage.Setting.WarpSetting.ExistsExit(above)
            && stage.SlotSet.GetSlot(above) is { RelatedPosition: var entrance }
            && stage.SlotSet.GetSlot(entrance with { Y = entrance.Y + 1 }) is { Piece.CanFall: true };
    }

    /// <summary>Whether a spawn cell above feeds the cell.</summary>
    private static bool ExistOnSpawn(PuzzleStage stage, Vector2Int targetPosition)
    {
        foreach (var spawnY in stage.PieceSpawner.GetSpawnPositionYList(targetPosition.X, targetPosition.Y))
        {
            if (IsValidSpawn(stage, targetPosition, spawnY))
            {
                return true;
            }
        }

        return false;
    }

    private static bool IsValidSpawn(PuzzleStage stage, Vector2Int targetPosition, int spawnY)
    {
        for (var y = targetPosition.Y + 1; y < spawnY; y++)
        {
            if (stage.SlotSet.GetSlot(targetPosition with { Y = y }) is not { } slot || !CanFall(slot))
            {
                return false;
            }
        }

        return !stage.Setting.MoatSetting.ExistOnMoat(targetPosition, spawnY);
    }

    /// <summary>Whether pieces can come down through the cell, if not at this moment.</summary>
    private static bool CanFall(PuzzleSlot slot) =>
        slot.Piece is null or { CanFall: true }
        && PuzzleSlotUtility.CanPassPiece(slot.SlotType)
        && !PuzzleSlotUtility.IsSemiPermanentLock(slot);

    private static int CountCells(PuzzleStage stage) => (stage.SlotSet.PositionMax.X + 1) * (stage.SlotSet.PositionMax.Y + 1);
}
