using System.Collections;

namespace Brindlecourt;

/// <summary>Sweeps the row and the column of a cell, from the cell outwards.</summary>
public sealed class PuzzleEraseCrossPiecesPlayer(PuzzleStage stage)
{
    /// <param name="callback">Runs when the last cell has been hit.</param>
    public void Play(PuzzleSlot centerSlot, Action? callback)
    {
        var center = centerSlot.Object.Position;
        var targets = new List<Target>();
        stage.SlotSet.ExecuteActionInAllSlot(slot =>
        {
            if (slot == null || (slot.Position.X != centerSlot.Position.X && slot.Position.Y != centerSlot.Position.Y))
            {
                return;
            }

            // A cell that takes blasts itself needs no lock; other locked cells are busy with something else.
            if (TakesBlast(slot))
            {
                targets.Add(new Target(slot, null, Vector2.Distance(slot.Object.Position, center)));
            }
            else if (!slot.IsLocked)
            {
                var unlockAction = slot.Lock(PuzzleSlotLockType.EraseCrossPieces);
                targets.Add(new Target(slot, unlockAction, Vector2.Distance(slot.Object.Position, center)));
            }
        });
        PuzzleSubItemAnimationPlayer.Instance.PlayEraseCrossPieceAnimation(
            center, () => stage.StartRoutine(EraseOutwards(targets, callback)));
    }

    private static bool TakesBlast(PuzzleSlot slot) => slot is IReceiveBlastPuzzleSlot { ShouldReceiveBlast: true };

    private IEnumerator EraseOutwards(List<Target> targets, Action? callback)
    {
        for (var range = 0f; targets.Count > 0; range += PuzzleAdjustValue.Instance.EraseCrosePieceSpped * Time.Delta)
        {
            foreach (var target in targets.FindAll(target => target.Distance <= range))
            {
                targets.Remove(target);
                EraseSlot(target);
            }

            yield return null;
        }

        callback?.Invoke();
    }

    private void EraseSlot(Target target)
    {
        var (slot, unlockAction, _) = target;
        if (unlockAction == null)
        {
            // If it has opened meanwhile, what has come into it was never locked for the sweep and is left alone.
            ((IReceiveBlastPuzzleSlot)slot).OnReceiveBlast(1);
        }
        else if (slot.Piece == null)
        {
            unlockAction?.Invoke();
            stage.DamageFloor(slot.Position, 1);
        }
        else
        {
            PuzzleSlotUtility.Erase(
                stage, slot, 1, PuzzleParticleType.VanishPieceOfEraseCrossPieceParticle, unlockAction, callback: null);
        }
    }

    private sealed record Target(PuzzleSlot Slot, Action? UnlockAction, float Distance);
}
