namespace Brindlecourt;

/// <summary>
/// Something lost under the hidden floors. When nothing covers it any more it turns upright and flies to the goal display.
/// </summary>
public class PuzzleHiddenObject : ToGoalProduction
{
    protected int _sizeNo;

    [FromTemplate] private Animator _animator = null!;

    /// <summary>By size: small, middle, big.</summary>
    [FromTemplate] private List<Sprite> _spriteList = [];

    /// <summary>Lights the object up while it vanishes.</summary>
    [FromTemplate] private SpriteRenderer _additionalSpriteRenderer = null!;

    private readonly List<PuzzleHiddenFloor> _floorList = [];
    private Action? _vanishCallback;

    /// <summary>Nothing covers it any more.</summary>
    public event Action<PuzzleHiddenObject>? Deleted;

    public List<Vector2Int> FloorPositionList { get; private set; } = [];

    /// <summary>From its uncovering until it has been counted.</summary>
    public bool IsMoving { get; private set; }

    public void Init(PuzzleStage stage, PuzzleHiddenObjectSetting setting)
    {
        Object.LocalAngle = setting.DirectionType switch
        {
            DirectionType.Right => 90f,
            DirectionType.Left => -90f,
            _ => 0f,
        };
        FloorPositionList = setting.GetFloorPositionList();
        Object.Position = stage.SlotSet.GetCenterPosition(FloorPositionList);
        _sizeNo = setting.SizeNo;
        _spriteRenderer.Sprite = _spriteList[_sizeNo];
        OrderInLayerUpdater.Update(_spriteRenderer, (int)PuzzleSortingLayerType.HiddenObject);
        _additionalSpriteRenderer.Sprite = _spriteRenderer.Sprite;
        _additionalSpriteRenderer.Object.SetActive(false);
        _animator.IsEnabled = false;
    }

    public void AddFloor(PuzzleHiddenFloor floor)
    {
        _floorList.Add(floor);
        floor.Deleted += OnDeleteFloor;
    }

    /// <summary>Whether one of the floors that cover it lies there.</summary>
    public bool ExistFloor(Vector2Int position) => _floorList.Exists(floor => floor.Position == position);

    /// <param name="callback">Runs when it has arrived at the goal display.</param>
    public void BeginVanish(Action callback)
    {
        _vanishCallback = callback;
        IsMoving = true;
        PlayVanishAnimation(PuzzleParticleType.VanishHiddenObjectParticle, MoveToGoal);
    }

    protected virtual void Delete() => Deleted?.Invoke(this);

    /// <summary>It comes to the front, lights up and turns upright.</summary>
    protected void PlayVanishAnimation(PuzzleParticleType particleType, Action callback)
    {
        _additionalSpriteRenderer.Object.SetActive(true);
        OrderInLayerUpdater.Update(_spriteRenderer, (int)PuzzleSortingLayerType.DeleteHiddenObject);
        _additionalSpriteRenderer.SortingOrder = _spriteRenderer.SortingOrder + 1;
        PuzzleProductionGenerator.Instance.PlayParticle(particleType, Object.Position);

        var adjustValue = PuzzleAdjustValue.Instance;
        Object.TurnTo(0f, adjustValue.HiddenObjectRotationTime)
            .With(adjustValue.HiddenObjectRotationAnimationCurve)
            .Delay(adjustValue.HiddenObjectRotationDelay);
        _animator.IsEnabled = true;
        StartRoutine(_animator.Play(AnimationKey.VANISH, callback));
    }

    private void OnDeleteFloor(PuzzleHiddenFloor floor)
    {
        floor.Deleted -= OnDeleteFloor;
        _floorList.Remove(floor);
        if (_floorList.Count == 0)
        {
            Delete();
        }
    }

    private void MoveToGoal()
    {
        _animator.IsEnabled = false;
        CreateParticleOfFlying(PuzzleParticleType.ToGoalPieceParticle).SetLoop(true);
        Init(0);
        BeginMove(
            PuzzleAdjustValue.Instance.FlyingHiddenObjectInfo.GetFlyingObjectInfo(_sizeNo),
            PuzzleProductionGenerator.Instance.GetGoalUIPosition(PuzzleGoalType.HiddenObject),
            FinishVanish);
    }

    private void FinishVanish()
    {
        IsMoving = false;
        PuzzleProductionGenerator.Instance.PlayParticle(PuzzleParticleType.ArrivedGoalUIParticle, Object.Position);
        Object.SetActive(false);
        var callback = _vanishCallback;
        _vanishCallback = null;
        callback?.Invoke();
    }
}
