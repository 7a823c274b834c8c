namespace Brindlecourt;

/// <summary>A flowerpot that never leaves its cell. Hits make it grow; in full bloom it throws green pieces and begins anew.</summary>
public sealed class PuzzleBasicProductionPiece : PuzzleDamageablePiece
{
    public const MatchingPuzzlePieceType COLOR_TYPE = MatchingPuzzlePieceType.Green;

    private const int ProductionNum = 3;

    /// <summary>Shows the look that goes, over the one that comes.</summary>
    [FromTemplate] private SpriteRenderer _additionalSpriteRenderer = null!;

    /// <summary>From the bare pot to the last look before it throws.</summary>
    [FromTemplate] private List<Sprite> _spriteList = [];

    private int _stateNo;
    private bool _isProducing;

    public override void ApplyInfo(PuzzlePieceInfo pieceInfo)
    {
        base.ApplyInfo(pieceInfo);
        (_stateNo, _isProducing) = (0, false);
        _additionalSpriteRenderer.Masking = Masking.VisibleOutside;
        _spriteRenderer.Sprite = _spriteList[0];
        PlayIdleAnimation();
    }

    public override void UpdateSortingOrder(int additionalOrder)
    {
        base.UpdateSortingOrder(additionalOrder);
        _additionalSpriteRenderer.SortingOrder = _spriteRenderer.SortingOrder + 1;
    }

    public override void PlayIdleAnimation()
    {
        _additionalSpriteRenderer.IsEnabled = false;
        base.PlayIdleAnimation();
    }

    protected override void OnDamage(int damage, bool shouldPlayParticle, bool isReceivedExplosion, bool isAllPieceEraser, Action? callback)
    {
        if (_isProducing || PuzzlePresenter.CurrentState == PuzzlePresenter.State.Cleared)
        {
            callback?.Invoke();
            return;
        }

        _stateNo += damage;
        if (_stateNo >= _spriteList.Count)
        {
            Produce(callback);
        }
        else
        {
            Grow(_stateNo == 1 ? AnimationKey.GROW1 : AnimationKey.GROW2, PuzzleParticleType.ChangeBasicProductionPieceParticle, callback);
        }
    }

    private void Produce(Action? callback)
    {
        (_stateNo, _isProducing) = (0, true);
        var isThrowing = false;

        PuzzleBasicPieceProducer.Of(PuzzleStage.Of(Object)!).ProduceAtRandom(Object.Position, COLOR_TYPE, ProductionNum, Throw);
        if (!isThrowing)
        {
            // It waits for three cells, and the board must go on or they would never come.
            var hitCallback = callback;
            callback = null;
            hitCallback?.Invoke();
        }

        void Throw()
        {
            isThrowing = true;
            Grow(AnimationKey.GROW3, PuzzleParticleType.ProduceBasicProductionPieceParticle, (() => _isProducing = false) + callback);
        }
    }

    private void Grow(int animationKey, PuzzleParticleType particleType, Action? callback)
    {
        FinishAwaitedAnimation();
        _additionalSpriteRenderer.Sprite = Sprite;
        _additionalSpriteRenderer.IsEnabled = true;
        _spriteRenderer.Sprite = _spriteList[_stateNo];
        PuzzleProductionGenerator.Instance.PlayParticle(particleType, Object.Position);
        PlayAwaitedAnimation(animationKey, PlayIdleAnimation + callback);
    }
}
