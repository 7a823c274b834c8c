namespace Brindlecourt;

/// <summary>
/// A drawer: a closed cell that each hit pulls out a step, and that slides back in a turn without one. Once open it stays open.
/// </summary>
public sealed class PuzzleDamageReleaseSlot : PuzzleBeltConveyorSlot, IReceiveBlastPuzzleSlot, IAffectedToAdjacentMatchPuzzleObject
{
    public const int PROGRESS_MAX = 3;

    /// <summary>From the band of the piece in a closed drawer to its back, and to its front.</summary>
    private const int BackOrder = -50;
    private const int FrontOrder = 250;

    [FromTemplate] private SpriteRenderer _frontSpriteRenderer = null!;

    // These two fade in over the others while it opens a step.
    [FromTemplate] private SpriteRenderer _nextBackSpriteRenderer = null!;
    [FromTemplate] private SpriteRenderer _nextFrontSpriteRenderer = null!;

    [FromTemplate] private List<Sprite> _backSpriteList = [];
    [FromTemplate] private List<Sprite> _frontSpriteList = [];
    [FromTemplate] private Animator _animator = null!;

    private bool _isProgress;
    private bool _isMoving = true;
    private Routine? _animation;

    /// <summary>Where the running animation leads; none while it rests or slides back.</summary>
    private int? _nextProgress;

    public event Action<PuzzleDamageReleaseSlot>? Released;

    /// <summary>From 1, shut, to 3, open.</summary>
    public int Progress { get; private set; } = 1;

    public bool IsReleased => SlotType == PuzzleSlotType.DamageReleaseSlot && Progress >= PROGRESS_MAX;

    public override bool IsOpening => _nextProgress != null;

    public override float Alpha
    {
        set => base.Alpha = _frontSpriteRenderer.Alpha = value;
    }

    public bool ShouldReceiveBlast => SlotType == PuzzleSlotType.DamageReleaseSlot && !IsReleased;

    public bool ShouldAffectedToAdjacentMatch => ShouldReceiveBlast;

    protected override PuzzleSlotType TransparentSlotType => PuzzleSlotType.TransparentDamageReleaseSlot;

    public override void Init(PuzzleSlotInfo slotInfo)
    {
        base.Init(slotInfo);
        _animator.IsEnabled = false;
        if (SlotType == TransparentSlotType)
        {
            return;
        }

        SetProgress(slotInfo.IntValue);
        if (!IsReleased)
        {
            Lock(PuzzleSlotLockType.DamageReleaseSlot);
        }
    }

    public override void UpdatePosition(IReadOnlyDictionary<Vector2Int, Vector2Int> positionRelationshipDict)
    {
        base.UpdatePosition(positionRelationshipDict);
        if (SlotType != TransparentSlotType)
        {
            UpdateSprite(Progress, _spriteRenderer, _frontSpriteRenderer);
        }
    }

    /// <summary>It rides on no belt, so open it needs no tray and looks like any other cell.</summary>
    public void SetNotMove()
    {
        _isMoving = false;
        SetProgress(Progress);
    }

    public bool CancelAffectIfNeeded() => false;

    public void OnMatchAtAdjacent(PuzzlePieceInfo? pieceInfo, Action? unlockAction, Action? deletePieceAction) => OnDamage();

    public void OnReceiveBlast(int damage)
    {
        for (var i = 0; i < damage && ShouldReceiveBlast; i++)
        {
            OnDamage();
        }
    }

    /// <summary>The turn ends.</summary>
    public void DeclineIfNeeded()
    {
        if (!_isProgress && !IsReleased && Progress > 1)
        {
            SetProgress(Progress - 1);
            PuzzleProductionGenerator.Instance.PlayParticle(PuzzleParticleType.DeclineDamageReleaseSlotParticle, Object.Position);
            Play(AnimationKey.DECLINE, StopAnimation);
        }

        _isProgress = false;
    }

    private void OnDamage()
    {
        _isProgress = true;
        FinishProceed();
        if (IsReleased)
        {
            return;
        }

        _nextProgress = Progress + 1;
        var player = PuzzleProductionGenerator.Instance.PlayParticle(PuzzleParticleType.ProceedDamageReleaseSlotParticle, Object.Position);
        (player as ProceedDamageReleaseSlotParticlePlayer)?.SetProgress(Progress + 1);
        UpdateSprite(Progress + 1, _nextBackSpriteRenderer, _nextFrontSpriteRenderer);
        Play(AnimationKey.PROCEED, FinishProceed);
    }

    /// <summary>The step is done, by itself or because the next hit cuts it short.</summary>
    private void FinishProceed()
    {
        StopAnimation();
        SetProgress(_nextProgress ?? Progress);
        _nextProgress = null;
        if (IsReleased && IsLockedFor(PuzzleSlotLockType.DamageReleaseSlot))
        {
            Unlock();
            Released?.Invoke(this);
        }
    }

    private void Play(int animationKey, Action callback)
    {
        _animator.IsEnabled = true;
        _animation = StartRoutine(_animator.Play(animationKey, callback));
    }

    private void StopAnimation()
    {
        _animation?.Stop();
        _animator.IsEnabled = false;
        _frontSpriteRenderer.Object.ResetInLocal();
    }

    private void SetProgress(int progress)
    {
        Progress = Math.Clamp(progress, 1, PROGRESS_MAX);
        UpdateSprite(Progress, _spriteRenderer, _frontSpriteRenderer);
        _nextBackSpriteRenderer.IsEnabled = false;
        _nextFrontSpriteRenderer.IsEnabled = false;
    }

    private void UpdateSprite(int progress, SpriteRenderer backSpriteRenderer, SpriteRenderer frontSpriteRenderer)
    {
        PuzzlePieceUtility.ShowEndurance(backSpriteRenderer, _backSpriteList, progress);
        PuzzlePieceUtility.ShowEndurance(frontSpriteRenderer, _frontSpriteList, progress);
        backSpriteRenderer.Masking = frontSpriteRenderer.Masking = Masking.VisibleOutside;

        // A later step lies under an earlier one, which fades from over it.
        PuzzlePieceUtility.UpdateSortingOrder(frontSpriteRenderer, FrontOrder - progress);
        PuzzlePieceUtility.UpdateSortingOrder(backSpriteRenderer, BackOrder - progress);
        if (progress == PROGRESS_MAX)
        {
            OrderInLayerUpdater.Update(backSpriteRenderer, (int)PuzzleSortingLayerType.BeltConveyor);
            backSpriteRenderer.IsEnabled = _isMoving;
        }
    }
}
