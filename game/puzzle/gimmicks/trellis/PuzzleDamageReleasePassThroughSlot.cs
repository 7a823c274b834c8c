namespace Brindlecourt;

/// <summary>A trellis. Pieces fall through it until hits have broken it; then its cell holds them like any other.</summary>
public sealed class PuzzleDamageReleasePassThroughSlot : PuzzleSlot, IReceiveBlastPuzzleSlot, IAffectedToAdjacentMatchPuzzleObject
{
    public const int ENDURANCE_VALUE_MAX = 3;

    /// <summary>The trellis, in front of the pieces. The cell's own picture is the ground behind them.</summary>
    [FromTemplate] private SpriteRenderer _frontRenderer = null!;

    /// <summary>Shows what the hit leaves, behind the animated look of before.</summary>
    [FromTemplate] private SpriteRenderer _backRenderer = null!;

    /// <summary>The look with one hit left first.</summary>
    [FromTemplate] private List<Sprite> _spriteList = [];
    [FromTemplate] private Animator _animator = null!;

    private State _currentState;
    private Routine? _damageAnimation;

    /// <summary>The last of it has vanished.</summary>
    public event Action<PuzzleDamageReleasePassThroughSlot>? Released;

    private enum State
    {
        NotRelease,
        Releasing,
        Released,
    }

    public int EnduranceValue { get; private set; }

    public bool IsNotRelease => _currentState == State.NotRelease;

    public override bool IsOpening => _currentState == State.Releasing;

    public bool ShouldReceiveBlast => IsNotRelease;

    public bool ShouldAffectedToAdjacentMatch => IsNotRelease;

    public override void Init(PuzzleSlotInfo slotInfo)
    {
        base.Init(slotInfo);
        _frontRenderer.Masking = _backRenderer.Masking = Masking.VisibleOutside;
        OrderInLayerUpdater.Update(_frontRenderer, (int)PuzzleSortingLayerType.DamageReleasePassThroughSlot);
        OrderInLayerUpdater.Update(_backRenderer, (int)PuzzleSortingLayerType.DamageReleasePassThroughSlotBack);
        EnduranceValue = Math.Clamp(slotInfo.IntValue, 1, ENDURANCE_VALUE_MAX);
        Rest();
    }

    public bool CancelAffectIfNeeded() => false;

    public void OnMatchAtAdjacent(PuzzlePieceInfo? pieceInfo, Action? unlockAction, Action? deletePieceAction) => OnDamage(1);

    public void OnReceiveBlast(int damage) => OnDamage(damage);

    public void OnDamage(int damage)
    {
        if (!IsNotRelease)
        {
            return;
        }

        Rest();
        EnduranceValue = Math.Max(0, EnduranceValue - damage);
        _currentState = EnduranceValue < 1 ? State.Releasing : State.NotRelease;
        PuzzleProductionGenerator.Instance.PlayParticle(PuzzleParticleType.VanishDamageReleasePassThroughSlotParticle, Object.Position);
        PuzzlePieceUtility.ShowEndurance(_backRenderer, _spriteList, EnduranceValue);
        _animator.IsEnabled = true;
        _damageAnimation = StartRoutine(IsNotRelease ? _animator.Play(AnimationKey.DAMAGE, Rest) : _animator.Play(AnimationKey.VANISH, Open));
    }

    /// <summary>A piece falls through it after so many seconds.</summary>
    public void PassPiece(float delay)
    {
        if (delay <= 0f)
        {
            PlayPassAnimation();
        }
        else
        {
            StartRoutine(this.DelayMethod(delay, PlayPassAnimation));
        }
    }

    private void PlayPassAnimation()
    {
        if (!IsNotRelease)
        {
            return;
        }

        PuzzleProductionGenerator.Instance.PlayParticle(PuzzleParticleType.PassDamageReleasePassThroughSlotParticle, Object.Position);

        // A hit is better news than a rustle.
        if (_damageAnimation == null)
        {
            _animator.IsEnabled = true;
            _animator.Play(AnimationKey.Passing);
        }
    }

    private void Rest()
    {
        _damageAnimation?.Stop();
        _damageAnimation = null;
        _animator.IsEnabled = false;
        _backRenderer.IsEnabled = false;
        _frontRenderer.Object.ResetInLocal();
        PuzzlePieceUtility.ShowEndurance(_frontRenderer, _spriteList, EnduranceValue);
    }

    private void Open()
    {
        Rest();
        _currentState = State.Released;
        Released?.Invoke(this);
    }
}
