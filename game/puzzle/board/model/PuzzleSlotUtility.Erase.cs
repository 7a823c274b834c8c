namespace Brindlecourt;

public static partial class PuzzleSlotUtility
{
    /// <summary>The same with an effect of its own.</summary>
    /// <inheritdoc cref="Erase(PuzzleStage, PuzzleSlot, int, bool, Action?, Action?)"/>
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

    /// <summary>Hits whatever lies in the cell, for an item or a gimmick. A special piece goes off instead.</summary>
    /// <param name="unlockSlotAction">Lifts the lock that the caller has put on the cell.</param>
    /// <param name="callback">Runs when the hit has been dealt with, but not for a special piece.</param>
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
