namespace Brindlecourt;

/// <summary>A piece of the board. It belongs to the cell below which it hangs, also while it is still on its way there.</summary>
public abstract class PuzzlePiece : ReuseAnimationBehaviour
{
    protected PuzzlePieceType _pieceType;

    /// <summary>Runs once, when the match animation has ended.</summary>
    protected Action? _matchAnimationCallback;

    private Action? _awaitedFinish;
    private Routine? _awaitedAnimation;
    private Tween? _landedTween;

    public PuzzlePieceType PieceType => _pieceType;

    public bool IsMoving { get; set; }

    public bool IsLanding => _landedTween != null;

    public virtual bool CanFall => PuzzlePieceUtility.CanFall(_pieceType);

    /// <summary>Whether the player may swap it.</summary>
    public virtual bool CanReplace => PuzzlePieceUtility.CanReplace(_pieceType);

    public override void Init(Action<ReuseBehaviour> releaseAction)
    {
        base.Init(releaseAction);
        Object.LocalScale = Vector2.One;
        Alpha = 1f;
        IsMoving = false;
        _matchAnimationCallback = null;
        _spriteRenderer.Masking = Masking.VisibleOutside;
        _animator.IsEnabled = false;
    }

    public override void Release()
    {
        FinishAwaitedAnimation();
        StopLandingIfNeeded();
        ResetState();
        base.Release();
    }

    public override void StopAnimation()
    {
        StopLandingIfNeeded();
        base.StopAnimation();
    }

    public override void PlayLoopAnimation(int animationKey)
    {
        StopLandingIfNeeded();
        base.PlayLoopAnimation(animationKey);
    }

    public override Routine? PlayAnimation(
        int animationKey, Action? callback = null, bool isEnabledAnimator = false, bool canStopAnimation = false)
    {
        StopLandingIfNeeded();
        return base.PlayAnimation(animationKey, callback, isEnabledAnimator, canStopAnimation);
    }

    /// <summary>Becomes the piece that the description tells of.</summary>
    public virtual void ApplyInfo(PuzzlePieceInfo pieceInfo) => _pieceType = pieceInfo.PieceType;

    public virtual void ResetState()
    {
        if (IsAlive)
        {
            Object.LocalScale = Vector2.One;
            Object.LocalAngle = 0f;
        }
    }

    /// <summary>Draws it in the band of the height at which it stands.</summary>
    public virtual void UpdateSortingOrder(int additionalOrder) => PuzzlePieceUtility.UpdateSortingOrder(this, additionalOrder);

    public virtual void PlayIdleAnimation()
    {
        ResetState();
        PlayLoopAnimation(AnimationKey.IDLE);
    }

    /// <summary>The piece matches, but it is the block over it that takes the hit.</summary>
    public virtual void PlayMatchUnderBlockAnimation(PuzzlePieceType topPieceType, Action? callback)
    {
        var isFixed = PuzzlePieceKind.Of(topPieceType) is { CanMatchUnder: true, Motion: PuzzlePieceMotion.Stays };
        FinishAwaitedAnimation();
        _matchAnimationCallback = callback;
        PlayAwaitedAnimation(
            isFixed ? AnimationKey.MATCH_UNDER_FIXED_PIECE : AnimationKey.MATCH_UNDER_BLOCK, FinishMatchAnimation);
    }

    public virtual void FinishMatchAnimation()
    {
        PlayLoopAnimation(AnimationKey.IDLE);
        ResetLocalScaleAndPosition();
        var callback = _matchAnimationCallback;
        _matchAnimationCallback = null;
        callback?.Invoke();
    }

    /// <summary>Bounces a little where the piece has come to rest. Whatever it does next cuts that short.</summary>
    /// <param name="speed">Of the fall, in cells a second.</param>
    /// <param name="fallDirection">The last step of the fall, one cell long.</param>
    public virtual void Landed(PuzzleAdjustValue adjustValue, float speed, Vector2 fallDirection)
    {
        var height = adjustValue.PieceBounceBase + (adjustValue.PieceBounceSpeedRate * speed);
        var seconds = adjustValue.PieceBounceTime;
        _animator.IsEnabled = false;

        // A firework out of a surprise may still be turning.
        Object.LocalAngle = 0f;
        _landedTween = new Sequence(Object)
            .Append(Object.MoveTo(Object.Position - (height * fallDirection), seconds).With(adjustValue.PieceBounceAnimationCurve))
            .Join(Object.ChangeValue(0f, 1f, seconds, time => Object.LocalScale = new Vector2(
                adjustValue.PieceBounceAnimationScaleXCurve.Evaluate(time),
                adjustValue.PieceBounceAnimationScaleYCurve.Evaluate(time))))
            .Delay(adjustValue.PieceBounceDelay)
            .OnEnd(() =>
            {
                _landedTween = null;
                PlayLoopAnimation(AnimationKey.IDLE);
            });
    }

    /// <summary>Marks the piece as moving until the returned action is called.</summary>
    public Action StartMove()
    {
        StopLandingIfNeeded();
        IsMoving = true;
        return () => IsMoving = false;
    }

    /// <summary>Ends the bounce where it would have ended by itself, in the middle of the cell.</summary>
    public void StopLandingIfNeeded() => _landedTween?.Complete();

    /// <summary>Keeps its place in the world, but not the size of a cell that the hint has swollen.</summary>
    public void MoveInto(SceneObject parent)
    {
        var scale = Object.LocalScale;
        Object.SetParent(parent);
        Object.LocalScale = scale;
    }

    public void ResetLocalScaleAndPosition()
    {
        Object.LocalScale = Vector2.One;
        Object.LocalPosition = Vector2.Zero;
    }

    /// <summary>Sets the alpha of the piece and of all that lies under it.</summary>
    public void FadeStack(float alpha)
    {
        Alpha = alpha;
        (this as PuzzleBlockPiece)?.UnderPiece?.FadeStack(alpha);
    }

    public virtual void UpdateSortingOrder(PuzzleSortingLayerType sortingLayerType, int additionalOrder) =>
        OrderInLayerUpdater.Update(_spriteRenderer, (int)sortingLayerType, additionalOrder);

    public ReuseParticlePlayer PlayAnimationAndParticle(
        int animationKey, PuzzleParticleType particleType, Action? callback, bool canStopAnimation)
    {
        var particlePlayer = PuzzleProductionGenerator.Instance.PlayParticle(particleType, Object.Position);
        PlayAnimation(animationKey, callback, isEnabledAnimator: false, canStopAnimation);
        return particlePlayer;
    }

    /// <summary>For an effect that many kinds share and that is told which one breaks.</summary>
    public void PlayAnimationAndCommonPieceParticle(int animationKey, PuzzleParticleType particleType, Action? callback)
    {
        var particlePlayer = PlayAnimationAndParticle(animationKey, particleType, callback, canStopAnimation: false);
        (particlePlayer as CommonPieceParticlePlayer)?.SetPieceType(_pieceType);
    }

    /// <summary>
    /// For an animation whose end others wait for. A hidden piece cannot play it and is done at once, as is one that is taken
    /// away or has to play another one meanwhile.
    /// </summary>
    public void PlayAwaitedAnimation(int animationKey, Action finish)
    {
        FinishAwaitedAnimation();
        _awaitedFinish = finish;
        _awaitedAnimation = PlayAnimation(animationKey, FinishAwaitedAnimation);
        if (_awaitedAnimation == null)
        {
            FinishAwaitedAnimation();
        }
    }

    /// <summary>
    /// For a piece that comes out from under its block: what it played there would end when it falls already, and put it back.
    /// </summary>
    public void RestartAnimation()
    {
        FinishAwaitedAnimation();
        Object.SetActive(false);
        Object.SetActive(true);
        PlayIdleAnimation();
    }

    /// <summary>Plays the reaction to a hit, for whose end others wait. A hidden piece has nothing to show and is done at once.</summary>
    protected Routine? PlayReaction(int animationKey, Action callback, bool canStopAnimation)
    {
        var reaction = PlayAnimation(animationKey, callback, isEnabledAnimator: false, canStopAnimation);
        if (reaction == null)
        {
            callback();
        }

        return reaction;
    }

    /// <summary>Ends that animation now. Call it before a callback for the next one is kept, or that would be called for both.</summary>
    protected void FinishAwaitedAnimation()
    {
        var (finish, animation) = (_awaitedFinish, _awaitedAnimation);
        (_awaitedFinish, _awaitedAnimation) = (null, null);
        animation?.Stop();
        finish?.Invoke();
    }
}
