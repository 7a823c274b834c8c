namespace Brindlecourt;

/// <summary>A damageable piece that takes several hits and shows how many are left.</summary>
public abstract class PuzzleEnduranceDamageablePiece : PuzzleDamageablePiece
{
    /// <summary>Shows what the hit leaves, behind the animated look of before.</summary>
    [FromTemplate] protected SpriteRenderer? _backRenderer;

    /// <summary>The look with one hit left first.</summary>
    [FromTemplate] protected List<Sprite> _spriteList = [];

    protected int _enduranceValue;

    private Routine? _damageAnimation;
    private Action? _damageAnimationCallback;

    /// <summary>Hits left. It drops below 0 when a hit was stronger than what was left.</summary>
    public int EnduranceValue => _enduranceValue;

    protected override bool _shouldDeleteAtMatch => _enduranceValue - 1 < 1;

    protected override bool _shouldDeleteWhenDamage => _enduranceValue < 1;

    public override void ApplyInfo(PuzzlePieceInfo pieceInfo)
    {
        base.ApplyInfo(pieceInfo);
        _enduranceValue = pieceInfo.EnduranceValue;
        _damageAnimation = null;
        _damageAnimationCallback = null;
        _spriteRenderer.Masking = Masking.VisibleOutside;
        _backRenderer?.Masking = Masking.VisibleOutside;
        InitRenderer();
    }

    public override void UpdateSortingOrder(int additionalOrder)
    {
        base.UpdateSortingOrder(additionalOrder + 1);
        if (_backRenderer != null)
        {
            PuzzlePieceUtility.UpdateSortingOrder(_backRenderer, _pieceType, additionalOrder);
        }
    }

    /// <summary>With hits left, the one that is playing ends at once, so that the next one counts too.</summary>
    public override bool CancelAffectIfNeeded()
    {
        if (_enduranceValue < 1)
        {
            return false;
        }

        FinishDamageAnimation();
        return true;
    }

    protected override void OnDamage(
        int damage, bool shouldPlayParticle, bool isReceivedExplosion, bool isAllPieceEraser, Action? callback)
    {
        // A hit that comes uncalled during another one takes the cell over from it.
        StopDamageAnimation();
        _damageAnimationCallback = callback;
        _enduranceValue -= damage;
        _isActive = _enduranceValue > 0;
        if (_backRenderer != null)
        {
            UpdateRenderer(_backRenderer, _enduranceValue);
        }

        PlayDamageAnimation(shouldPlayParticle, FinishDamageAnimation, canStopAnimation: false);
    }

    protected override void PlayDamageAnimation(bool shouldPlayParticle, Action callback, bool canStopAnimation)
    {
        if (shouldPlayParticle)
        {
            PuzzleProductionGenerator.Instance.PlayDamageParticle(this, _enduranceValue);
        }

        PlayDamageAnimation(GetDamageAnimationKey(), callback, shouldPlayParticle && canStopAnimation);
    }

    protected virtual void InitRenderer()
    {
        _backRenderer?.IsEnabled = false;
        UpdateRenderer(_spriteRenderer, _enduranceValue);
        PlayIdleAnimation();
    }

    protected virtual void UpdateRenderer(SpriteRenderer renderer, int enduranceValue) =>
        PuzzlePieceUtility.ShowEndurance(renderer, _spriteList, enduranceValue);

    protected virtual int GetDamageAnimationKey() => AnimationKey.VANISH;

    /// <summary>The hit is over, by itself or because the next one cuts it short.</summary>
    protected virtual void FinishDamageAnimation()
    {
        StopDamageAnimation();
        if (_enduranceValue < 1)
        {
            OnDelete();
        }
        else
        {
            InitRenderer();
        }

        RunDamageAnimationCallback();
    }

    /// <summary>For kinds that react in another way: the animation can be cut short like the usual one.</summary>
    protected void PlayDamageAnimation(int animationKey, Action callback, bool canStopAnimation) =>
        _damageAnimation = PlayReaction(animationKey, callback, canStopAnimation);

    /// <summary>For obstacles: they crack, and with the last hit they break, or fly to the goal that counts them.</summary>
    protected void PlayObstacleDamageAnimation(
        PuzzleParticleType damageParticle, PuzzleParticleType vanishParticle, bool shouldPlayParticle, Action callback)
    {
        var isCrack = shouldPlayParticle && _enduranceValue > 0;
        PuzzleProductionGenerator.Instance.PlayParticle(isCrack ? damageParticle : vanishParticle, Object.Position);
        if (isCrack)
        {
            PlayDamageAnimation(AnimationKey.DAMAGE, callback, canStopAnimation: false);
        }
        else if (PuzzlePieceFlyer.ExistGoal(this))
        {
            callback();
        }
        else
        {
            PlayDamageAnimation(AnimationKey.VANISH, callback, canStopAnimation: false);
        }
    }

    protected void StopDamageAnimation()
    {
        _damageAnimation?.Stop();
        _damageAnimation = null;
    }

    /// <summary>Tells that the hit is over. That may bring the next one, which has a callback of its own.</summary>
    protected void RunDamageAnimationCallback()
    {
        var callback = _damageAnimationCallback;
        _damageAnimationCallback = null;
        callback?.Invoke();
    }
}
