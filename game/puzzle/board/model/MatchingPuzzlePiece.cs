/*
 * Gives coloured pieces their look and their ways to vanish. The hits by explosion, eraser, sniper
 * and items all lead to OnReceiveDamage, which picks one animation or none. Whoever hits the piece
 * waits for the callback, so each path must pass it on or call it. Callbacks of match and bomb
 * animations wait in fields until the animation ends, which is why a running animation is finished
 * before a new callback is stored.
 */
namespace Brindlecourt;

/// <summary>A piece of one of the six colours, which forms lines. Any hit removes it.</summary>
public abstract class MatchingPuzzlePiece : PuzzlePiece, IReceiveDamagePuzzleObject, IPuzzleOneColorEraserTarget
{
    /// <summary>Shows the piece a second time, in front of all others, while it matches.</summary>
    [FromTemplate] protected SpriteRenderer _additionalSpriteRenderer = null!;

    /// <summary>
    /// Set only while the bomb animation runs.
    /// </summary>
    private Action? _vanishWithBombAnimationCallback;

    public MatchingPuzzlePieceType MatchingPieceType { get; set; }

    /// <summary>Whether it goes to the cell where its match forms a bomb, or vanishes where it stands.</summary>
    public virtual bool ShouldMoveWhenGeneratingBomb => true;

    public bool ShouldReceiveDamage => true;

    public virtual bool ShouldDeleteWhenDamage => true;

    public override void InitOnFirstInstantiate()
    {
        base.InitOnFirstInstantiate();
        _additionalSpriteRenderer.Object.SetActive(false);
        _additionalSpriteRenderer.Masking = Masking.VisibleOutside;
        OrderInLayerUpdater.Update(_additionalSpriteRenderer, (int)PuzzleSortingLayerType.ParticleInFrontOfPiece);
    }

    public override void ApplyInfo(PuzzlePieceInfo pieceInfo)
    {
        base.ApplyInfo(pieceInfo);
        // The colour has to be set before GetSprite is called, because the picture may depend on
        // it.
        MatchingPieceType = pieceInfo.MatchingPieceType;
        PlayIdleAnimation();
        _spriteRenderer.Sprite = GetSprite();
        _additionalSpriteRenderer.Sprite = _spriteRenderer.Sprite;
    }

    public override void ResetState()
    {
        base.ResetState();
        if (IsAlive)
        {
            _additionalSpriteRenderer.Object.SetActive(false);
        }
    }

    public override void PlayMatchUnderBlockAnimation(PuzzlePieceType topPieceType, Action? callback)
    {
        _additionalSpriteRenderer.Object.SetActive(true);
        base.PlayMatchUnderBlockAnimation(topPieceType, callback);
    }

    public override void FinishMatchAnimation()
    {
        _additionalSpriteRenderer.Object.SetActive(false);
        base.FinishMatchAnimation();
    }

    /// <summary>
    /// The amount of damage is ignored, since a single hit is enough.
    /// </summary>
    public void OnReceiveExplosionDamage(PuzzleSlot slot, int damage, Action? callback) =>
        OnReceiveDamage(slot, isAllPieceEraser: false, isBomb: true, shouldPlayParticle: true, callback);

    public void OnReceiveAllPieceEraserDamage(PuzzleSlot slot, int damage, Action? callback) =>
        OnReceiveDamage(slot, isAllPieceEraser: true, isBomb: false, shouldPlayParticle: true, callback);

    /// <summary>The picture of the piece in its colour.</summary>
    public abstract Sprite? GetSprite();

    /// <summary>Vanishes as a part of a match. The piece stays in its cell, hidden, until it is released.</summary>
    public virtual void PlayMatchAnimation(Action? callback)
    {
        // Comes before the new callback is stored, so that ending an earlier animation cannot use
        // it up.
        FinishAwaitedAnimation();
        _matchAnimationCallback = callback;
        _additionalSpriteRenderer.Object.SetActive(true);
        // This kind matches without the vanish particle; the animation still plays.
        if (_pieceType != PuzzlePieceType.InterferenceGoalBasicPiece)
        {
            PlayVanishParticleType(isBomb: false);
        }

        PlayAwaitedAnimation(AnimationKey.MATCH, FinishMatchAnimationAndSetInActive);
    }

    public virtual bool CancelAffectIfNeeded() => false;

    public virtual void OnReceiveDamage(
        PuzzleSlot slot, bool isAllPieceEraser, bool isBomb, bool shouldPlayParticle, Action? callback)
    {
        // Flying takes precedence over every kind of hit: the piece plays no vanish animation here
        // and the callback runs at once, with a particle only if a goal wants the piece.
        if (PuzzlePieceFlyer.ShouldFlyPiece(slot))
        {
            if (shouldPlayParticle && PuzzlePieceFlyer.ExistGoal(slot))
            {
                PuzzleProductionGenerator.Instance.PlayVanishPieceParticle(this, PuzzleParticleType.VanishPieceOfGoalParticle);
            }

            callback?.Invoke();
        }
        else if (isAllPieceEraser)
        {
            PuzzleOneColorEraserPlayer.PlayVanishWithOneColorEraserAnimation(this, callback);
        }
        else if (isBomb)
        {
            PlayVanishWithBombAnimation(shouldPlayParticle, callback);
        }
        else if (shouldPlayParticle)
        {
            PlayMatchAnimation(callback);
        }
        else
        {
            // With no particle wanted, the match animation is skipped as well and the caller goes
            // on immediately.
            callback?.Invoke();
        }
    }

    /// <summary>
    /// The two actions are joined into one callback that unlocks first and deletes second. Either
    /// may be null; if both are, so is the callback.
    /// </summary>
    public virtual void OnReceiveSniperPieceDamage(PuzzleSlot slot, Action? unlockAction, Action? deletePieceAction) =>
        OnReceiveDamage(
            slot, isAllPieceEraser: false, isBomb: false, shouldPlayParticle: true, callback: unlockAction + deletePieceAction);

    public virtual void OnReceiveEtcDamage(PuzzleSlot slot, int damage, bool shouldPlayParticle, Action? callback)
    {
        // These two kinds play their match animation even when the caller asks for no particle.
        var showsItself = _pieceType is PuzzlePieceType.InclusionPiece or PuzzlePieceType.TimeLimitPiece;
        OnReceiveDamage(slot, isAllPieceEraser: false, isBomb: false, shouldPlayParticle || showsItself, callback);
    }

    public void PlayVanishParticleType(bool isBomb) => PuzzleProductionGenerator.Instance.PlayVanishPieceParticle(
        this, isBomb ? PuzzleProductionGenerator.VanishType.Bomb : PuzzleProductionGenerator.VanishType.Match);

    public void PlayVanishWithBombAnimation(bool shouldPlayParticle, Action? callback)
    {
        FinishAwaitedAnimation();
        _vanishWithBombAnimationCallback = callback;
        if (shouldPlayParticle)
        {
            PlayVanishParticleType(isBomb: true);
        }

        PlayAwaitedAnimation(AnimationKey.VANISH_WITH_BOMB, FinishVanishWithBombAnimation);
    }

    private void FinishMatchAnimationAndSetInActive()
    {
        // Hides the piece before the match is finished, so it is already out of sight for whatever
        // follows.
        Object.SetActive(false);
        FinishMatchAnimation();
    }

    private void FinishVanishWithBombAnimation()
    {
        // Back to idle and full size before the callback runs, so the piece is not left as the
        // animation ended.
        PlayLoopAnimation(AnimationKey.IDLE);
        Object.LocalScale = Vector2.One;
        // The field is emptied before the call. If the callback starts another bomb animation,
        // clearing afterwards would lose the new callback.
        var callback = _vanishWithBombAnimationCallback;
        _vanishWithBombAnimationCallback = null;
        callback?.Invoke();
    }
}
