namespace Brindlecourt;

/// <summary>A fence around a rectangle of cells. Its bars go up when enough pieces of one colour have flown to its sign.</summary>
public sealed class PuzzleConditionReleaseArea : Behaviour
{
    private const string ARRIVE_SE = "SE/ArriveConditionReleaseArea";

    /// <summary>How far the frame stands out beyond the cells, on both sides together.</summary>
    private const float FrameMargin = 0.08f;

    /// <summary>On a fence that is one cell wide or high, the sign would hide the neighbours.</summary>
    private const float NarrowSignScale = 0.8f;

    [FromTemplate] private SpriteRenderer _backRenderer = null!;
    [FromTemplate] private SpriteRenderer _barsRenderer = null!;
    [FromTemplate] private SpriteRenderer _frameRenderer = null!;
    [FromTemplate] private SceneObject _sign = null!;
    [FromTemplate] private SpriteRenderer _signRenderer = null!;

    /// <summary>Shows the colour that it wants.</summary>
    [FromTemplate] private SpriteRenderer _pieceRenderer = null!;
    [FromTemplate] private SpriteRenderer _countBaseRenderer = null!;
    [FromTemplate] private SpriteRendererNo _targetNumRenderer = null!;

    /// <summary>As large as one cell. The back and the bars show only inside it.</summary>
    [FromTemplate] private SpriteMask _mask = null!;
    [FromTemplate] private PuzzleConditionReleaseAreaCage _cage = null!;
    [FromTemplate] private Animator _cageAnimator = null!;

    private readonly List<PuzzleSlot> _slotList = [];
    private PuzzleStage _stage = null!;
    private PuzzleConditionReleaseAreaInfo _areaInfo = null!;
    private Routine? _arrivedRoutine;
    private int _flyingPieceNum;
    private bool _isRelease;
    private Action? _finishHidingMask;

    /// <summary>From the last piece's arrival until its cells are free.</summary>
    public bool IsVanishing { get; private set; }

    public Vector2 PieceRendererPosition => _pieceRenderer.Object.Position;

    /// <param name="areaInfo">Of the stage in play. It is counted down in place.</param>
    public void Init(PuzzleConditionReleaseAreaInfo areaInfo, PuzzleStage stage)
    {
        (_areaInfo, _stage) = (areaInfo, stage);
        Object.Position = stage.SlotSet.GetCenterPosition(GetAllPositionList());
        _cage.HideMaskAction = HideMask;
        _pieceRenderer.Sprite = CommonSpriteProvider.Instance.GetBasicPieceSprite(areaInfo.TargetPieceType);
        _targetNumRenderer.SetNo(areaInfo.TargetPieceNum);
        FitToCells();
        InitSortingOrders();
        foreach (var slot in GetAllPositionList().Select(stage.SlotSet.GetSlot).OfType<PuzzleSlot>())
        {
            slot.Object.LocalScale = new Vector2(PuzzleAdjustValue.Instance.ConditionReleaseSlotInitialScale);
            slot.Lock(PuzzleSlotLockType.ConditionReleaseArea);
            _slotList.Add(slot);
        }
    }

    public bool InRange(Vector2Int position) => _areaInfo.InRange(position);

    public List<Vector2Int> GetAllPositionList() => _areaInfo.GetAllWorldPositionList();

    /// <summary>Whether it wants more of the colour than are on their way.</summary>
    public bool IsTarget(MatchingPuzzlePieceType matchingPieceType) =>
        matchingPieceType == _areaInfo.TargetPieceType && _areaInfo.TargetPieceNum > _flyingPieceNum;

    public void IncrementFlyingPieceNum() => _flyingPieceNum++;

    /// <summary>A piece has arrived.</summary>
    public void DecrementTargetNum()
    {
        if (_isRelease)
        {
            return;
        }

        SEManager.Instance?.Play(ARRIVE_SE);
        _flyingPieceNum--;
        _areaInfo.TargetPieceNum = Math.Max(0, _areaInfo.TargetPieceNum - 1);
        _targetNumRenderer.SetNo(_areaInfo.TargetPieceNum);
        if (_areaInfo.TargetPieceNum < 1)
        {
            BeginRelease();
        }
        else
        {
            _arrivedRoutine ??= StartRoutine(_cageAnimator.Play(AnimationKey.ARRIVED, FinishArrivedAnimation));
        }
    }

    /// <summary>From now on it obeys the mask that fades the board away, like everything else.</summary>
    public void DisableMask()
    {
        _mask.Object.SetActive(false);
        _backRenderer.Masking = Masking.VisibleOutside;
        _barsRenderer.Masking = Masking.VisibleOutside;
    }

    private void FitToCells()
    {
        var (min, max) = (_areaInfo.MinPosition, _areaInfo.MaxPosition);
        var cells = new Vector2(max.X - min.X + 1, max.Y - min.Y + 1);
        _mask.Object.LocalScale = cells;
        _backRenderer.Size = cells * PuzzleSizeConfig.SLOT;
        _barsRenderer.Size = _backRenderer.Size;
        _frameRenderer.Size = _backRenderer.Size + new Vector2(FrameMargin);
        _sign.LocalScale = new Vector2(min.X == max.X || min.Y == max.Y ? NarrowSignScale : 1f);

        // In the last column the badge would hang off the screen.
        if (min.X == PuzzleSizeConfig.STAGE_SIZE_X - 1)
        {
            _countBaseRenderer.Object.LocalPosition *= new Vector2(-1f, 1f);
        }
    }

    private void InitSortingOrders()
    {
        SpriteRenderer[] renderers = [_backRenderer, _barsRenderer, _frameRenderer, _signRenderer, _pieceRenderer, _countBaseRenderer];
        foreach (var (order, renderer) in renderers.Index())
        {
            OrderInLayerUpdater.Update(renderer, (int)PuzzleSortingLayerType.ConditionReleaseArea, order);
        }

        _targetNumRenderer.ChangeSortingOrder(OrderInLayerUpdater.GetOrder((int)PuzzleSortingLayerType.NumOnConditionReleaseArea));
        _mask.SetRange(SortingLayer.Default, _backRenderer.SortingOrder, SortingLayer.Default, _barsRenderer.SortingOrder);
    }

    private void FinishArrivedAnimation()
    {
        _arrivedRoutine = null;
        _cageAnimator.Play(AnimationKey.IDLE);
    }

    private void BeginRelease()
    {
        _isRelease = true;
        IsVanishing = true;
        _arrivedRoutine?.Stop();
        var callbackSet = new CallbackSet(FinishRelease);
        _finishHidingMask = callbackSet.GetCallback();
        StartRoutine(_cageAnimator.Play(AnimationKey.VANISH, callbackSet.GetCallback()));
        PuzzleProductionGenerator.Instance.PlayParticle(PuzzleParticleType.VanishWithOneColorEraserParticle, Object.Position);
    }

    /// <summary>The bars roll up into the frame, and the cells grow to their full size.</summary>
    private void HideMask()
    {
        var adjustValue = PuzzleAdjustValue.Instance;
        var seconds = adjustValue.ConditionReleaseAreaReleaseTime;
        var sequence = new Sequence(Object)
            .Join(_mask.Object.ScaleTo(_mask.Object.LocalScale with { Y = 0f }, seconds))
            .Join(_mask.Object.MoveLocalYTo(_barsRenderer.Size.Y / 2f, seconds));
        foreach (var slot in _slotList)
        {
            sequence.Join(slot.Object.ScaleTo(1f, adjustValue.ConditionReleaseSlotScaleTime)
                .With(adjustValue.ConditionReleaseSlotScaleAnimationCurve));
        }

        sequence.With(adjustValue.ConditionReleaseAreaReleaseAnimationCurve).OnEnd(_finishHidingMask!);
    }

    private void FinishRelease()
    {
        Object.SetActive(false);
        _slotList.ForEach(static slot => slot.Unlock());
        _stage.StartFallingPieceDecision();
        _stage.MatchIfNeeded();
        IsVanishing = false;
    }
}
