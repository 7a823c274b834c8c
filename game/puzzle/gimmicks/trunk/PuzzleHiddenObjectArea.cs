namespace Brindlecourt;

/// <summary>
/// A trunk on two by two cells. Each match beside it and each blast opens it a little; then it spreads cloth over the cells
/// around it, with what was in it below.
/// </summary>
public sealed class PuzzleHiddenObjectArea : Behaviour
{
    private const int PROGRESS_MAX = 3;

    /// <summary>How far the cloth reaches beyond the trunk on each side.</summary>
    private const int FloorMargin = 2;

    [FromTemplate] private Animator _animator = null!;
    [FromTemplate] private SpriteRenderer _spriteRenderer = null!;

    /// <summary>One for each step.</summary>
    [FromTemplate] private List<Sprite> _spriteList = [];

    private readonly List<PuzzleHiddenObject> _objectList = [];
    private readonly List<Action> _unlockActionList = [];
    private PuzzleStage _stage = null!;
    private int _progress = 1;
    private bool _isDeleted;

    public event Action<PuzzleHiddenObjectArea>? Deleted;

    /// <summary>The lower left cell.</summary>
    public Vector2Int Position { get; private set; }

    public List<Vector2Int> TargetSlotPositionList { get; private set; } = [];

    public IReadOnlyList<PuzzleHiddenObject> ObjectList => _objectList;

    /// <summary>From its last hit until its cells are free.</summary>
    public bool IsOpening => _isDeleted && Object.IsActive;

    /// <summary>The cells around a trunk that get new floors, and how many layers each.</summary>
    public static OrderedDictionary<Vector2Int, int> GetFloorPositionAndEnduranceValue(Vector2Int basePosition)
    {
        var floors = new OrderedDictionary<Vector2Int, int>();
        for (var x = -FloorMargin; x <= FloorMargin + 1; x++)
        {
            for (var y = -FloorMargin; y <= FloorMargin + 1; y++)
            {
                var isAtSide = x is -FloorMargin or FloorMargin + 1;
                var isAtEnd = y is -FloorMargin or FloorMargin + 1;
                if (!isAtSide || !isAtEnd)
                {
                    floors.Add(new Vector2Int(basePosition.X + x, basePosition.Y + y), isAtSide || isAtEnd ? 2 : 1);
                }
            }
        }

        return floors;
    }

    /// <summary>Whether the cloth of a trunk there would cover all these cells.</summary>
    public static bool IsContainsFloor(Vector2Int basePosition, IEnumerable<Vector2Int> positions) =>
        positions.All(GetFloorPositionAndEnduranceValue(basePosition).ContainsKey);

    public void Init(PuzzleHiddenObjectAreaInfo info, PuzzleStage stage)
    {
        _stage = stage;
        Position = info.Position;
        _spriteRenderer.Masking = Masking.VisibleOutside;
        OrderInLayerUpdater.Update(_spriteRenderer, (int)PuzzleSortingLayerType.HiddenObjectArea);
        SetProgress(info.Progress);
        TargetSlotPositionList = info.GetTargetSlotPositionList();
        foreach (var position in TargetSlotPositionList)
        {
            if (stage.SlotSet.GetSlot(position) is { } slot)
            {
                _unlockActionList.Add(slot.Lock(PuzzleSlotLockType.HiddenObjectArea));
            }
        }
    }

    /// <summary>Keeps an object out of play until the trunk opens.</summary>
    public void AddObject(PuzzleHiddenObject hiddenObject)
    {
        _objectList.Add(hiddenObject);
        hiddenObject.Object.SetActive(false);
    }

    /// <summary>A hit on a cell; false when it is none of the trunk's.</summary>
    public bool DamageIfNeeded(Vector2Int position)
    {
        if (!Object.IsActive || !TargetSlotPositionList.Contains(position))
        {
            return false;
        }

        if (_progress == PROGRESS_MAX)
        {
            Delete();
        }
        else
        {
            PuzzleProductionGenerator.Instance.PlayParticle(PuzzleParticleType.ChangeHiddenObjectAreaParticle, Object.Position);
            _animator.Play(AnimationKey.CHANGE);
            SetProgress(_progress + 1);
        }

        return true;
    }

    private void SetProgress(int progress)
    {
        _progress = Math.Clamp(progress, 1, PROGRESS_MAX);
        _spriteRenderer.Sprite = _spriteList[_progress - 1];
    }

    private void Delete()
    {
        if (_isDeleted)
        {
            return;
        }

        _isDeleted = true;
        Deleted?.Invoke(this);
        PuzzleProductionGenerator.Instance.PlayParticle(PuzzleParticleType.VanishHiddenObjectAreaParticle, Object.Position);
        StartRoutine(_animator.Play(AnimationKey.VANISH, () =>
        {
            Object.SetActive(false);
            _unlockActionList.ForEach(static unlock => unlock());
            _stage.StartFallingPieceDecision();
        }));
    }
}
