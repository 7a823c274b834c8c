namespace Brindlecourt;

/// <summary>What matches and gimmicks ask of the board: to take pieces away and to hit what lies around them.</summary>
public sealed partial class PuzzleStage
{
    public int CountPieces(PuzzlePieceType pieceType) => SlotSet.GetSlotList(pieceType, isContainsUnderPiece: true).Count;

    public int CountFlyingPieces(PuzzlePieceType pieceType) =>
        PuzzleProductionGenerator.Instance.GetUsingToGoalPieceProductionNum(pieceType, this);

    /// <summary>Takes a cell's piece away. A block that survives only loses endurance.</summary>
    /// <param name="afterLockAction">Runs when the cell is free.</param>
    /// <param name="isAppearedBombSlot">Whether a bomb takes the piece's place.</param>
    public void ReleasePiece(PuzzleSlot targetSlot, Action<PuzzleSlot>? afterLockAction, bool isAppearedBombSlot)
    {
        if (!DecreaseEnduranceValueIfNeeded(targetSlot, () => afterLockAction?.Invoke(targetSlot)))
        {
            PuzzlePieceReleaser.ReleasePiece(this, targetSlot, isAppearedBombSlot);
            afterLockAction?.Invoke(targetSlot);
        }
    }

    /// <summary>The same for a gimmick: the piece flies to where it is collected.</summary>
    /// <param name="shouldDamageSlot">Whether the floor under it is hit.</param>
    public void DeletePiece(PuzzleSlot targetSlot, bool shouldDamageSlot, Action? vanishOfGoalAnimationCallback)
    {
        if (DecreaseEnduranceValueIfNeeded(targetSlot, vanishOfGoalAnimationCallback))
        {
            return;
        }

        if (shouldDamageSlot)
        {
            DamageFloor(targetSlot.Position, 1);
        }

        if (!PuzzlePieceFlyer.FlyIfNeeded(targetSlot, vanishOfGoalAnimationCallback, null))
        {
            ReleasePiece(targetSlot, null, false);
            vanishOfGoalAnimationCallback?.Invoke();
        }
    }

    public void DamageFloor(Vector2Int position, int damage) =>
        TurnEndProcessorPlayer.FloorGimmick.DamageFloor(SlotSet, position, damage);

    public void DamageFloors(IReadOnlyList<Vector2Int> positionList, int damage) =>
        TurnEndProcessorPlayer.FloorGimmick.DamageFloors(SlotSet, positionList, damage);

    /// <param name="blastId">So that one blast hurts an area once.</param>
    public void DamageArea(Vector2Int position, int blastId) => AreaGimmick.DamageArea(position, null, blastId);

    private bool DecreaseEnduranceValueIfNeeded(PuzzleSlot targetSlot, Action? callback)
    {
        if (targetSlot.Piece is not PuzzleBlockPiece { ShouldDeleteWhenDamage: false } blockPiece)
        {
            return false;
        }

        blockPiece.DecreaseEnduranceValue(
            targetSlot.Lock(PuzzleSlotLockType.DamageBlockPiece),
            () => ReleasePiece(targetSlot, null, false),
            callback + StartFallingPieceDecision);
        return true;
    }
}
