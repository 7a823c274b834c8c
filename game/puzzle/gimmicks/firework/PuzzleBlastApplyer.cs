using static Brindlecourt.PuzzlePieceType;

namespace Brindlecourt;

/// <summary>Decides what an explosion does to a cell that its wave has reached.</summary>
public sealed class PuzzleBlastApplyer : Behaviour
{
    [FromTemplate] private PuzzleBlastShaker _blastShaker = null!;

    public void Apply(PuzzleSlot slot, PuzzleBlast blast, bool shouldDamage)
    {
        if (shouldDamage && slot is IReceiveBlastPuzzleSlot { ShouldReceiveBlast: true } receiver)
        {
            receiver.OnReceiveBlast(1);
        }

        if (slot.Piece == null)
        {
            return;
        }

        if (slot.IsLocked)
        {
            if (!shouldDamage || PuzzleSlotUtility.IsSemiPermanentLock(slot))
            {
                return;
            }

            if (!UnlockSlotIfNeeded(slot))
            {
                (slot.Piece as PuzzleInterferenceGoalBasicPiece)?.SetMultipleDamage();
                return;
            }

            _blastShaker.Stop();
        }

        if (shouldDamage && slot.Piece is PuzzleBomb)
        {
            blast.ComboCounter.Increment();
            PuzzleBombPlayer.PlayBomb(blast.Stage, slot, blast.ComboCounter);
        }
        else
        {
            _blastShaker.Play(slot, blast, shouldDamage);
        }
    }

    /// <summary>Whether a hit gets through although somebody is at work in the cell.</summary>
    private static bool UnlockSlotIfNeeded(PuzzleSlot slot)
    {
        var piece = slot.Piece!;
        // A tool that is on its way lifts whatever lock it finds, and would open the cell in the middle of this hit.
        if (slot.CurrentLockType is PuzzleSlotLockType.Fall or PuzzleSlotLockType.EraseCrossPieces)
        {
            return false;
        }

        if (slot.CurrentLockType == PuzzleSlotLockType.NoDamageBlast)
        {
            return true;
        }

        if (piece is PuzzleEnduranceDamageablePiece { PieceType: HardObstaclePiece or DurabilitySniperPiece } toughPiece)
        {
            return toughPiece.EnduranceValue > 0;
        }

        if (piece.CanReplace)
        {
            return false;
        }

        if (slot.CurrentLockType == PuzzleSlotLockType.DamageBlast)
        {
            if (piece is IReceiveDamagePuzzleObject { ShouldReceiveDamage: true })
            {
                return true;
            }

            // A block that is breaking hands on what hits it meanwhile.
            (piece as PuzzleBlockPiece)?.DecreaseEnduranceValue();
            return false;
        }

        return PuzzlePieceUtility.IsDamageLockType(slot.CurrentLockType)
            && piece is IAffectedToAdjacentMatchPuzzleObject affectedPiece
            && affectedPiece.CancelAffectIfNeeded();
    }
}
