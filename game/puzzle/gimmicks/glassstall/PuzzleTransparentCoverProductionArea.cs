namespace Brindlecourt;

/// <summary>A glass stall on one cell. Each hit makes it lay glass, until there is enough for the goal; then it closes for good.</summary>
public sealed class PuzzleTransparentCoverProductionArea : PuzzleDamageableArea, IProductionProduce
{
    [FromTemplate] private SpriteRenderer _renderer = null!;
    [FromTemplate] private Sprite _flyingSprite = null!;
    [FromTemplate] private Animator _animator = null!;
    [FromTemplate] private int _productionCountOnce = 1;

    private bool _isActive = true;

    /// <summary>
    /// Not <see cref="PuzzleDamageableArea.IsWorking"/>: while it waits for a cell the player has to go on, or none ever comes
    /// free. For glass in the air the board waits anyway.
    /// </summary>
    private bool _isProducing;

    public override bool IsActive => _isActive;

    public int ProductionNum => _productionCountOnce;

    public Sprite? FlyingSprite => _flyingSprite;

    public PuzzleParticleType ParticleOnPlay => PuzzleParticleType.TransparentCoverProductionFlyParticle;

    public PuzzleParticleType ParticleOnArriveAt => PuzzleParticleType.ArrivedSealedPieceProductionParticle;

    public void Init(PuzzleTransparentCoverProductionAreaInfo info, PuzzleStage stage)
    {
        Init(stage);
        StandOn([info.Position]);
        _renderer.IsFlippedX = Object.LocalPosition.X <= 0f;
        OrderInLayerUpdater.Update(_renderer, (int)PuzzleSortingLayerType.FallingQuotaPieceArea, stage.SlotSet.PositionMax.Y - info.Position.Y);
    }

    public int GetRemainGoalCount(PuzzleGoalPresenter goalPresenter) => goalPresenter.GetGoalNum(PuzzleGoalType.TransparentCoverSlot);

    public int GetCurrentCount(PuzzleSlotSet slotSet) =>
        slotSet.GetSlotList(PuzzleSlotType.TransparentCoverSlot).Count(static slot => slot is PuzzleTransparentCoverSlot { IsReleased: false });

    public List<PuzzleSlot> GetSlotList(PuzzleSlotSet slotSet) => PuzzleBasicPieceProducer.GetFreeSlotList(slotSet).FindAll(slot =>
        slot is { SlotType: PuzzleSlotType.Normal } or PuzzleTransparentCoverSlot { IsReleased: true }
        && !_stage.Setting.PieceSpawnSetting.NotProductionTransparentCoverPositionList.Contains(slot.Position));

    public void OnPlay() => _animator.Play(AnimationKey.DAMAGE);

    public void OnArriveAt(PuzzleSlot slot) => PuzzleSlotCreator.ChangeSlot(slot, PuzzleSlotType.TransparentCoverSlot);

    public void OnCompleteAll(bool isArchieved)
    {
        _isProducing = false;
        _isActive = !isArchieved;
        if (isArchieved)
        {
            _animator.Play(AnimationKey.CLOSE);
        }
    }

    protected override void Damage(Vector2Int position)
    {
        if (!_isProducing)
        {
            _isProducing = true;
            PuzzleBasicPieceProducer.Of(_stage).PieceProduceAtRandom(Object.Position, this);
        }
    }
}
