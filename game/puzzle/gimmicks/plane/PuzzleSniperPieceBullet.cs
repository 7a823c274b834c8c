namespace Brindlecourt;

/// <summary>A paper plane in the air. It keeps its target's cell locked, so that what it aims at is still there.</summary>
public sealed class PuzzleSniperPieceBullet : ToGoalProduction
{
    [FromTemplate] private PuzzleColorPieceSpriteUnit _colorPieceSpriteUnit = null!;

    private PuzzleStage _stage = null!;
    private Action<PuzzleSniperPieceBullet>? _callback;
    private bool _isBlankShot;
    private bool _isAimedAtArea;

    public PuzzleSlot TargetSlot { get; private set; } = null!;

    public override void InitOnFirstInstantiate() => Init(0);

    /// <summary>Takes aim, and waits unseen for <see cref="Shot"/>.</summary>
    /// <param name="callback">Runs when it has arrived and dealt its hit.</param>
    /// <param name="isBlankShot">Whether it only flies to the cell and hits nothing.</param>
    public void Prepare(
        PuzzleStage stage,
        Vector2 position,
        MatchingPuzzlePieceType matchingPieceType,
        PuzzleSlot targetSlot,
        Action<PuzzleSniperPieceBullet> callback,
        bool isBlankShot)
    {
        (_stage, TargetSlot, _callback, _isBlankShot) = (stage, targetSlot, callback, isBlankShot);
        _isAimedAtArea = PuzzleSlotUtility.IsSemiPermanentLock(targetSlot);
        _spriteRenderer.Sprite = _colorPieceSpriteUnit.GetSprite(matchingPieceType);
        Object.Position = position;
        Object.SetActive(false);
        if (!isBlankShot && !_isAimedAtArea)
        {
            targetSlot.Lock(PuzzleSlotLockType.SniperPieceTarget);
        }
    }

    public void Shot()
    {
        var goal = _stage.SlotSet.SlotPositionToWorldPosition(TargetSlot.Position);
        Object.SetActive(true);
        Object.LookAt2D(goal, Vector2.UnitY);
        CreateParticleOfFlying(PuzzleParticleType.SniperPieceBulletFlyParticle);
        BeginMove(PuzzleAdjustValue.Instance.SniperPieceBulletFlyingInfo, goal, Finish);
    }

    protected override void OnUpdate()
    {
        var before = Object.Position;
        base.OnUpdate();
        if (IsFlying && Object.Position != before)
        {
            // Nose first along its curve.
            Object.LookAt2D(Object.Position + (Object.Position - before), Vector2.UnitY);
        }
    }

    private void Finish()
    {
        if (!_isBlankShot)
        {
            Hit(TargetSlot);
        }

        _callback?.Invoke(this);
    }

    private void Hit(PuzzleSlot slot)
    {
        if (_isAimedAtArea)
        {
            // If the area has gone or switched off meanwhile, its cell is none of the plane's business.
            _stage.DamageArea(slot.Position, PuzzleAreaGimmick.NO_BLAST);
        }
        else if (slot.IsAlive && (slot.IsLockedFor(PuzzleSlotLockType.SniperPieceTarget) || slot.CanTouch))
        {
            // A blast may have taken the cell over and given it back.
            slot.Lock(PuzzleSlotLockType.SniperPieceTarget);
            HitCell(slot, _stage);
        }
    }

    private static void HitCell(PuzzleSlot slot, PuzzleStage stage)
    {
        if (PuzzleSlotUtility.GetActiveIReceiveDamageObject(slot) is { } target)
        {
            target.OnReceiveSniperPieceDamage(slot, Unlock, () =>
            {
                (slot as IReceiveActionTrigger)?.OnTriggerGimmick();
                stage.DeletePiece(slot, shouldDamageSlot: true, null);
                stage.StartFallingPieceDecision();
            });
            return;
        }

        // What takes no hit, such as a suitcase or a bomb under glass, stays.
        if (slot is PuzzleDamageReleasePassThroughSlot { IsNotRelease: true } trellis)
        {
            trellis.OnDamage(1);
        }
        else if (slot.Piece == null)
        {
            stage.DamageFloor(slot.Position, 1);
        }

        (slot as IReceiveActionTrigger)?.OnTriggerGimmick();
        Unlock();
        stage.StartFallingPieceDecision();

        void Unlock() => slot.UnlockFrom(PuzzleSlotLockType.SniperPieceTarget);
    }
}
