/*
 * Runs a wardrobe from its first hit to its removal. Damage raises the progress and plays the
 * damage animation, whose end leads to FinishDamage; at full progress that starts the "Invoke"
 * animation, and Delete follows it. During that animation AppearPiece picks a random free slot,
 * locks it and sends a suitcase flying there. Land then puts the suitcase into the slot, or throws
 * again from where it arrived if the slot can't be taken back.
 */
namespace Brindlecourt;

/// <summary>A wardrobe on two by two cells. Each hit opens it a little; then it throws its suitcases onto the board and is gone.</summary>
public sealed class PuzzleFallingQuotaPieceArea : PuzzleDamageableArea
{
    /// <summary>How often its "Invoke" animation calls <see cref="AppearPiece()"/>.</summary>
    public const int PIECE_NUM = 3;

    private const int PROGRESS_MIN = 0;
    private const int PROGRESS_MAX = 3;

    [FromTemplate] private SpriteRenderer _renderer = null!;

    /// <summary>By progress.</summary>
    [FromTemplate] private List<Sprite> _sprites = [];
    [FromTemplate] private Animator _animator = null!;

    private int _progress;

    public void Init(PuzzleFallingQuotaPieceAreaInfo info, PuzzleStage stage)
    {
        Init(stage);
        StandOn(CellBlock.Square(info.Position));
        OrderInLayerUpdater.Update(_renderer, (int)PuzzleSortingLayerType.FallingQuotaPieceArea);
        SetProgress(info.Progress);
    }

    /// <summary>Throws one suitcase.</summary>
    public void AppearPiece() => AppearPiece(Object.Position);

    /// <summary>
    /// Counts one hit. From progress 0 it takes three: 0 to 1, 1 to 2, 2 to 3, and only the third
    /// leads to the opening.
    /// </summary>
    protected override void Damage(Vector2Int position)
    {
        // Already opening: another hit here would start the damage animation over the "Invoke" one
        // and could lead to a second opening.
        if (_progress == PROGRESS_MAX)
        {
            return;
        }

        IsWorking = true;
        SetProgress(_progress + 1);
        PuzzleProductionGenerator.Instance.PlayParticle(PuzzleParticleType.DamageFallingQuotaPieceAreaParticle, Object.Position);
        _damageAnimationRoutine = StartRoutine(_animator.Play(AnimationKey.DAMAGE, FinishDamage));
    }

    /// <summary>
    /// The clamped value is also the index into the sprites, so the template needs at least four of
    /// them. A stored progress of 5 shows the sprite at index 3.
    /// </summary>
    private void SetProgress(int progress)
    {
        _progress = Math.Clamp(progress, PROGRESS_MIN, PROGRESS_MAX);
        _renderer.Sprite = _sprites[_progress];
    }

    private void FinishDamage()
    {
        _damageAnimationRoutine = null;
        // After the first two hits this ends the work; at full progress it stays true while the
        // suitcases are thrown.
        IsWorking = _progress == PROGRESS_MAX;
        if (IsWorking)
        {
            PuzzleProductionGenerator.Instance.PlayParticle(PuzzleParticleType.InvokeFallingQuotaPieceAreaParticle, Object.Position);
            StartRoutine(_animator.Play(AnimationKey.INVOKE, Delete));
        }
    }

    private void AppearPiece(Vector2 from)
    {
        var setting = _stage.Setting;
        // Besides being free, the slot must not be a goal in either sense checked here, nor one
        // that the stage bars to appearing suitcases.
        var slots = PuzzleBasicPieceProducer.GetFreeSlotList(_stage.SlotSet).FindAll(slot => !PuzzlePieceFlyer.ExistGoal(slot)
            && !setting.SlotSetting.FallingQuotaPieceGoalPositionList.Contains(slot.Position)
            && !setting.PieceSpawnSetting.UnableAppearFallingQuotaPiecePositionList.Contains(slot.Position));
        if (slots.Count == 0)
        {
            // On the stage, for the wardrobe may be gone by then.
            _stage.Object.CallAfter(PuzzleBasicPieceProducer.RetrySeconds, () => AppearPiece(from));
            return;
        }

        var slot = slots.GetAtRandom();
        // Locked before the flight begins, as the suitcase enters the slot only in Land. Land has
        // to give back the same lock type.
        slot.Lock(PuzzleSlotLockType.AppearOneColorEraser);
        var piece = PuzzlePieceGenerator.Instance.GetPiece<PuzzleFallingQuotaPiece>(PuzzlePieceType.FallingQuotaPiece, 0)!;
        piece.Object.Position = from;
        piece.PlayAppearAnimation(slot.Object.Position, () => Land(piece, slot));
    }

    private void Land(PuzzleFallingQuotaPiece piece, PuzzleSlot slot)
    {
        // Read before the release, since the next throw starts from here.
        var position = piece.Object.Position;
        if (!PuzzleBasicPieceProducer.TakeBack(slot, PuzzleSlotLockType.AppearOneColorEraser))
        {
            piece.Release();
            AppearPiece(position);
            return;
        }

        slot.ChangePiece(piece);
        PuzzleProductionGenerator.Instance.PlayParticle(PuzzleParticleType.AppearFallingQuotaPieceParticle, slot.Object.Position);
        // The board has gained a piece outside the normal fall, so what falls next must be decided
        // again.
        _stage.StartFallingPieceDecision();
    }
}
