namespace Brindlecourt;

/// <summary>What the player's tools do to the board.</summary>
public sealed class PuzzleSubItemPlayer(PuzzleStage stage)
{
    private readonly PuzzleEraseCrossPiecesPlayer _eraseCrossPiecesPlayer = new(stage);

    /// <summary>Whether the tool can be used on the cell now.</summary>
    public static bool CanUseSlot(PuzzleSlot? slot, PuzzleSubItemType subItemType) =>
        subItemType == PuzzleSubItemType.SwapPieces ? CanSwapSlot(slot) : CanEraseSlot(slot);

    /// <summary>False when there is nothing to be hit.</summary>
    /// <param name="callback">Runs when the hit has been dealt with.</param>
    public bool EraseOnePieceIfNeeded(PuzzleSlot slot, Action? callback)
    {
        if (!CanEraseSlot(slot))
        {
            return false;
        }

        // Whatever lies there must still be there when the mallet comes down.
        var takesBlast = slot is IReceiveBlastPuzzleSlot { ShouldReceiveBlast: true };
        var unlockAction = takesBlast ? null : slot.Lock(PuzzleSlotLockType.EraseCrossPieces);
        PuzzleSubItemAnimationPlayer.Instance.PlayEraseOnePieceAnimation(slot.Object.Position, () =>
        {
            if (takesBlast)
            {
                ((IReceiveBlastPuzzleSlot)slot).OnReceiveBlast(1);
                Finish();
            }
            else
            {
                PuzzleSlotUtility.Erase(
                    stage, slot, 1, PuzzleParticleType.VanishPieceOfEraseOnePieceParticle, unlockAction, Finish);
            }
        });
        return true;

        void Finish()
        {
            callback?.Invoke();
            stage.OnDoneSlotAction(true);
        }
    }

    public bool EraseCrossPiecesIfNeeded(PuzzleSlot centerSlot)
    {
        if (!CanEraseSlot(centerSlot))
        {
            return false;
        }

        _eraseCrossPiecesPlayer.Play(centerSlot, () => stage.OnDoneSlotAction(true));
        return true;
    }

    /// <summary>Swaps two neighbours whether they match or not.</summary>
    public void SwapPieces(PuzzleSlot slotA, PuzzleSlot slotB, Action? callback)
    {
        var result = PuzzleMatchChecker.Check(
            stage.SlotSet.GetMatchingPieceInfoSet(true), new PuzzleSlotInfo(slotA), new PuzzleSlotInfo(slotB));
        stage.Replace(slotA, slotB, result, shouldPlayGimmick: false, () =>
        {
            stage.StartFallingPieceDecision();
            callback?.Invoke();
        });
    }

    private static bool CanEraseSlot(PuzzleSlot? slot) =>
        slot is IReceiveBlastPuzzleSlot { ShouldReceiveBlast: true }
        || slot is { CanTouch: true, Piece: PuzzleBomb or PuzzleOneColorEraser or IReceiveDamagePuzzleObject { ShouldReceiveDamage: true } };

    private static bool CanSwapSlot(PuzzleSlot? slot) => slot is { CanTouch: true } && PuzzleSlotUtility.CanPutPiece(slot);
}
