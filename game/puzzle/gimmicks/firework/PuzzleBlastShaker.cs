namespace Brindlecourt;

/// <summary>
/// Lets the piece of a cell swing away from an explosion and back, and then hands it the hit. While it swings, the piece hangs
/// below this object.
/// </summary>
public sealed class PuzzleBlastShaker : Behaviour
{
    /// <summary>What is hit does not swing back to the end, or the explosion would be over before anything breaks.</summary>
    private const float HitSwingShare = 0.4f;

    private PuzzleSlot? _slot;
    private Tween? _swing;

    /// <summary>Tells the end of a hit from that of an earlier one, which it has cut short.</summary>
    private int _hitNo;

    public void Play(PuzzleSlot slot, PuzzleBlast blast, bool shouldDamage)
    {
        Stop();
        _slot = slot;
        var hitNo = _hitNo;
        var target = shouldDamage ? PuzzleSlotUtility.GetActiveIReceiveDamageObject(slot) : null;
        var lockType = target != null ? PuzzleSlotLockType.DamageBlast : PuzzleSlotLockType.NoDamageBlast;
        slot.Lock(lockType);
        if (ShouldSwing(slot.Piece!))
        {
            PlaySwing(slot.Piece!, blast, target != null ? HitSwingShare : 1f, Hit);
        }
        else
        {
            Hit();
        }

        void Hit()
        {
            if (target == null)
            {
                Finish();
                return;
            }

            if (blast.IsAllPieceEraser)
            {
                target.OnReceiveAllPieceEraserDamage(slot, 1, Finish);
            }
            else
            {
                target.OnReceiveExplosionDamage(slot, 1, Finish);
            }

            slot.OnDamageInObject(1);
        }

        void Finish()
        {
            if (hitNo != _hitNo)
            {
                return;
            }

            Stop();
            slot.UnlockFrom(lockType);
            if (target is { ShouldDeleteWhenDamage: true } && ReferenceEquals(slot.Piece, target))
            {
                blast.Stage.DeletePiece(slot, shouldDamageSlot: false, null);
            }

            blast.Stage.StartFallingPieceDecision();
        }
    }

    /// <summary>Puts the piece back into its cell. The cell can be locked anew.</summary>
    public void Stop()
    {
        _hitNo++;
        _swing?.Stop();
        _swing = null;
        Object.LocalPosition = Vector2.Zero;
        if (_slot?.Piece is { } piece && piece.Object.Parent == Object)
        {
            piece.MoveInto(_slot.Object);
            piece.Object.LocalPosition = Vector2.Zero;
        }
    }

    private static bool ShouldSwing(PuzzlePiece piece) => piece.CanReplace && PuzzlePieceKind.Of(piece.PieceType).CanSwing;

    /// <param name="share">How much of the time it takes.</param>
    private void PlaySwing(PuzzlePiece piece, PuzzleBlast blast, float share, Action callback)
    {
        piece.StopLandingIfNeeded();
        piece.MoveInto(Object);
        var adjustValue = PuzzleAdjustValue.Instance;
        _swing = Object.MoveTo(Object.Position + GetSwing(blast, adjustValue.BlastSwingRate), adjustValue.BlastSwingTime * share)
            .With(adjustValue.BlastSwingAnimationCurve)
            .OnEnd(callback);
    }

    /// <summary>The nearer the explosion, the farther.</summary>
    private Vector2 GetSwing(PuzzleBlast blast, float rate)
    {
        var way = Object.Position - blast.OccurrencePosition;
        return way == Vector2.Zero ? way : way / way.LengthSquared() * blast.Range * rate;
    }
}
