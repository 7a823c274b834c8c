/*
 * Loses one endurance for each hit it accepts and hands itself to the piece producer, which works
 * with it through the IProductionProduce members. OnPlay shows the hit, OnArriveAt wraps the piece
 * of a cell that was reached, and OnCompleteAll lets the next hit in. Once the endurance is used
 * up, the box deletes itself at the end of its damage animation.
 */
namespace Brindlecourt;

/// <summary>A ribbon box on two by two cells. Each hit makes it tie up three pieces, until it is empty.</summary>
public sealed class PuzzleSealedPieceProductionArea : PuzzleDamageableArea, IProductionProduce
{
    public const int PRODUCTION_COUNT_ONCE = 3;

    private const int MAX_ENDURANCE_VALUE = 3;

    [FromTemplate] private SpriteRenderer _renderer = null!;

    /// <summary>By the hits that it still takes.</summary>
    [FromTemplate] private List<Sprite> _sprites = [];
    [FromTemplate] private Sprite _flyingSprite = null!;
    [FromTemplate] private Animator _animator = null!;
    [FromTemplate] private ParticleSystem _particleSystem = null!;

    private PuzzleSealedPieceProductionAreaInfo _info = null!;
    private int _currentEnduranceValue;
    /// <summary>
    /// Set from an accepted hit until OnCompleteAll; hits in between cost no endurance and produce
    /// nothing.
    /// </summary>
    private bool _isProducing;

    public int ProductionNum => PRODUCTION_COUNT_ONCE;

    public Sprite? FlyingSprite => _flyingSprite;

    public PuzzleParticleType ParticleOnPlay => PuzzleParticleType.SealedPieceProductionFlyParticle;

    public PuzzleParticleType ParticleOnArriveAt => PuzzleParticleType.ArrivedSealedPieceProductionParticle;

    public void Init(PuzzleSealedPieceProductionAreaInfo info, PuzzleStage stage)
    {
        Init(stage);
        _info = info;
        // Zero or less in the stage data means the full three hits.
        _currentEnduranceValue = info.EnduranceValue > 0 ? info.EnduranceValue : MAX_ENDURANCE_VALUE;
        StandOn(info.GetPositionList());
        UpdateSprite();
        OrderInLayerUpdater.Update(_renderer, (int)PuzzleSortingLayerType.FallingQuotaPieceArea);
        // Must follow the update of the renderer's order, which it reads to lie one step above the
        // box.
        _particleSystem.SortingOrder = _renderer.SortingOrder + 1;
    }

    /// <summary>It throws all that it has, whatever the goals say.</summary>
    public int GetRemainGoalCount(PuzzleGoalPresenter goalPresenter) => int.MaxValue;

    public int GetCurrentCount(PuzzleSlotSet slotSet) => 0;

    public List<PuzzleSlot> GetSlotList(PuzzleSlotSet slotSet) => PuzzleBasicPieceProducer.GetFreeSlotList(slotSet)
        .FindAll(slot => !_stage.Setting.PieceSpawnSetting.NotProductionSealedPiecePositionList.Contains(slot.Position));

    public void OnPlay()
    {
        UpdateSprite();
        _particleSystem.Play();
        // Damage has already lowered the count, so zero here means that this was the last hit.
        StartRoutine(_animator.Play(AnimationKey.DAMAGE, _currentEnduranceValue > 0 ? null : Vanish));
    }

    public void OnArriveAt(PuzzleSlot slot)
    {
        // Kept before SetPiece replaces it, to go under the ribbon; the cell must hold a piece.
        var underPiece = slot.Piece!;
        underPiece.StopLandingIfNeeded();
        var sealedPiece = PuzzlePieceGenerator.Instance.GetPiece<PuzzleSealedPiece>(PuzzlePieceType.SealedPiece, _info.PieceEnduranceValue)!;
        slot.SetPiece(sealedPiece, true);
        sealedPiece.SetUnderPiece(underPiece);
    }

    public void OnCompleteAll(bool isArchieved) => _isProducing = false;

    protected override void Damage(Vector2Int position)
    {
        if (!_isProducing && _currentEnduranceValue > 0)
        {
            _isProducing = true;
            _currentEnduranceValue--;
            PuzzleBasicPieceProducer.Of(_stage).PieceProduceAtRandom(Object.Position, this);
        }
    }

    /// <summary>
    /// The index is capped: with four sprites, a value of 6 shows the last one, while 0 shows the
    /// first.
    /// </summary>
    private void UpdateSprite() => _renderer.Sprite = _sprites[Math.Min(_currentEnduranceValue, _sprites.Count - 1)];

    private void Vanish()
    {
        PuzzleProductionGenerator.Instance.PlayParticle(PuzzleParticleType.VanishSealedPieceProductionAreaParticle, Object.Position);
        Delete();
    }
}
