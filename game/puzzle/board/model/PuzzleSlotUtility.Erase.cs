namespace Brindlecourt;

public static partial class PuzzleSlotUtility
{
    /// <summary>The same with an effect at the cell.</summary>
    public static void Erase(
        PuzzleStage stage,
        PuzzleSlot slot,
        int damage,
        PuzzleParticleType vanishParticleType,
        Action? unlockSlotAction,
        Action? callback)
    {
        PuzzleProductionGenerator.Instance.PlayParticle(vanishParticleType, slot.Object.Position);
        Erase(stage, slot, damage, shouldPlayParticle: true, unlockSlotAction, callback);
    }

    /// <summary>How items and brooms clear a cell: a special piece in it goes off, any other takes the damage.</summary>
    /// <param name="unlockSlotAction">Lifts the caller's own lock.</param>
    /// <param name="callback">Does not run when a special piece has gone off.</param>
    public static void Erase(
        PuzzleStage stage, PuzzleSlot slot, int damage, bool shouldPlayParticle, Action? unlockSlotAction, Action? callback)
    {
        if (PuzzlePieceGimmickPlayer.PlayIfNeeded(stage, slot, isSelectContinuous: false, unlockSlotAction))
        {
            return;
        }

        if (GetActiveIReceiveDamageObject(slot) is not { } target)
        {
            unlockSlotAction?.Invoke();
            callback?.Invoke();
            return;
        }

        target.OnReceiveEtcDamage(slot, damage, shouldPlayParticle, () =>
        {
            slot.OnDamageInObject(damage);
            unlockSlotAction?.Invoke();
            if (target.ShouldDeleteWhenDamage)
            {
                stage.DeletePiece(slot, shouldDamageSlot: true, callback);
            }
            else
            {
                callback?.Invoke();
            }

            stage.StartFallingPieceDecision();
        });
    }
}
