namespace Brindlecourt;

/// <summary>Something large that stands on several cells and is hit cell by cell. Its cells are closed until it gives them back.</summary>
public abstract class PuzzleDamageableArea : Behaviour
{
    protected PuzzleStage _stage = null!;

    /// <summary>Set while it reacts to a hit. It takes no other one meanwhile.</summary>
    protected Routine? _damageAnimationRoutine;

    private readonly HashSet<int> _blastIds = [];
    private readonly OrderedDictionary<Vector2Int, Action> _unlockActionDict = [];

    public event Action<PuzzleDamageableArea>? Deleted;

    /// <summary>Whether it plays or makes something, for which the board waits.</summary>
    public bool IsWorking { get; protected set; }

    public virtual bool IsActive => _unlockActionDict.Count > 0;

    /// <summary>The cells that it still holds.</summary>
    public List<Vector2Int> SlotPositions => [.. _unlockActionDict.Keys];

    public void Init(PuzzleStage stage) => _stage = stage;

    public bool InRange(Vector2Int position) => IsActive && _unlockActionDict.ContainsKey(position);

    public bool CanTakeDamage(Vector2Int position, int blastId) =>
        _damageAnimationRoutine == null && InRange(position) && !_blastIds.Contains(blastId);

    public void DamageIfNeeded(Vector2Int position, int blastId)
    {
        if (blastId != PuzzleAreaGimmick.NO_BLAST)
        {
            _blastIds.Add(blastId);
        }

        Damage(position);
    }

    /// <summary>Stands in the middle of the cells and closes them.</summary>
    protected void StandOn(List<Vector2Int> positions)
    {
        Object.Position = _stage.SlotSet.GetCenterPosition(positions);
        positions.ForEach(AddSlot);
    }

    /// <summary>Closes a cell. Where the board has none, there is nothing to close.</summary>
    protected void AddSlot(Vector2Int position)
    {
        if (_stage.SlotSet.GetSlot(position) is { } slot)
        {
            _unlockActionDict[position] = slot.Lock(PuzzleSlotLockType.FallingQuotaPieceArea);
        }
    }

    /// <summary>Gives one of its cells back.</summary>
    protected void UnlockSlot(Vector2Int position, bool shouldStartFallingPieceDecision)
    {
        _unlockActionDict.Remove(position, out var unlockAction);
        unlockAction!();
        if (shouldStartFallingPieceDecision)
        {
            _stage.StartFallingPieceDecision();
        }
    }

    /// <summary>One hit on a cell.</summary>
    protected abstract void Damage(Vector2Int position);

    protected void Delete()
    {
        foreach (var position in SlotPositions)
        {
            UnlockSlot(position, shouldStartFallingPieceDecision: false);
        }

        Object.SetActive(false);
        _stage.StartFallingPieceDecision();
        IsWorking = false;
        Deleted?.Invoke(this);
    }
}
