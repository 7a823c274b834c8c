namespace Brindlecourt;

/// <summary>
/// A piece that is not matched but broken: by a match beside it, a blast, an eraser, a bullet or an item. One hit is enough
/// unless its kind takes more.
/// </summary>
public abstract class PuzzleDamageablePiece : PuzzlePiece, IAffectedToAdjacentMatchPuzzleObject, IReceiveDamagePuzzleObject
{
    /// <summary>False from the hit that destroys it. Until it has vanished it stays in its cell and takes no further hit.</summary>
    protected bool _isActive;

    /// <summary>Its last hit has played to the end.</summary>
    public event Action<PuzzleDamageablePiece>? Deleted;

    public override bool CanFall => _isActive && base.CanFall;

    public override bool CanReplace => _isActive && base.CanReplace;

    public virtual bool ShouldAffectedToAdjacentMatch => _isActive;

    public virtual bool ShouldReceiveDamage => _isActive;

    public virtual bool ShouldDeleteWhenDamage => _shouldDeleteWhenDamage;

    /// <summary>Whether the next match beside it, or the next bullet, removes it. Asked before that hit.</summary>
    protected virtual bool _shouldDeleteAtMatch => false;

    /// <summary>Whether it has to go. Asked after a blast, an eraser or an item has hit it.</summary>
    protected virtual bool _shouldDeleteWhenDamage => false;

    public override void Init(Action<ReuseBehaviour> releaseAction)
    {
        base.Init(releaseAction);
        _isActive = true;
    }

    /// <summary>It goes at its first hit, so there is never another one to make room for.</summary>
    public virtual bool CancelAffectIfNeeded() => false;

    public virtual void OnMatchAtAdjacent(PuzzlePieceInfo? pieceInfo, Action? unlockAction, Action? deletePieceAction) =>
        DamageIfNeeded(
            1,
            shouldPlayParticle: true,
            isReceivedExplosion: false,
            isAllPieceEraser: false,
            unlockAction + (_shouldDeleteAtMatch ? deletePieceAction : null));

    public virtual void OnReceiveSniperPieceDamage(PuzzleSlot slot, Action? unlockAction, Action? deletePieceAction) =>
        OnDamage(
            1,
            shouldPlayParticle: true,
            isReceivedExplosion: false,
            isAllPieceEraser: false,
            unlockAction + (_shouldDeleteAtMatch ? deletePieceAction : null));

    public void OnReceiveExplosionDamage(PuzzleSlot slot, int damage, Action? callback) =>
        DamageIfNeeded(damage, shouldPlayParticle: true, isReceivedExplosion: true, isAllPieceEraser: false, callback);

    public void OnReceiveAllPieceEraserDamage(PuzzleSlot slot, int damage, Action? callback) =>
        DamageIfNeeded(damage, shouldPlayParticle: true, isReceivedExplosion: false, isAllPieceEraser: true, callback);

    public void OnReceiveEtcDamage(PuzzleSlot slot, int damage, bool shouldPlayParticle, Action? callback) =>
        DamageIfNeeded(damage, shouldPlayParticle, isReceivedExplosion: false, isAllPieceEraser: false, callback);

    public void DamageIfNeeded(
        int damage, bool shouldPlayParticle, bool isReceivedExplosion, bool isAllPieceEraser, Action? callback)
    {
        if (_isActive)
        {
            OnDamage(damage, shouldPlayParticle, isReceivedExplosion, isAllPieceEraser, callback);
        }
        else
        {
            callback?.Invoke();
        }
    }

    /// <summary>One hit. The cell stays locked until the callback, which may take the piece away.</summary>
    protected virtual void OnDamage(
        int damage, bool shouldPlayParticle, bool isReceivedExplosion, bool isAllPieceEraser, Action? callback)
    {
        _isActive = false;
        PlayDamageAnimation(shouldPlayParticle, PlayIdleAnimation + callback + OnDelete, canStopAnimation: false);
    }

    protected virtual void PlayDamageAnimation(bool shouldPlayParticle, Action callback, bool canStopAnimation)
    {
        if (shouldPlayParticle)
        {
            PuzzleProductionGenerator.Instance.PlayDamageParticle(this, 1);
        }

        PlayReaction(AnimationKey.VANISH, callback, canStopAnimation);
    }

    /// <summary>For kinds that go at one hit: when a goal wants the piece, it flies there instead of breaking.</summary>
    protected bool LeaveForGoalIfNeeded(bool shouldPlayParticle, Action? callback)
    {
        if (!PuzzlePieceFlyer.ExistGoal(this))
        {
            return false;
        }

        if (shouldPlayParticle)
        {
            PuzzleProductionGenerator.Instance.PlayDamageParticle(this, 1);
        }

        callback?.Invoke();
        return true;
    }

    protected virtual void OnDelete() => Deleted?.Invoke(this);
}
