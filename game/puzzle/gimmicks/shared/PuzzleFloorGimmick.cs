namespace Brindlecourt;

/// <summary>
/// The floors below the cells and what is hidden under them. Hits wear them down, and at the end of a quiet turn the floors that
/// breed spread.
/// </summary>
public sealed class PuzzleFloorGimmick(PuzzleStage stage, Action callback) : PuzzleTurnEndProcessor(stage, callback)
{
    private PuzzleHiddenSet? _hiddenSet;
    private PuzzleBreedingFloorSet? _breedingFloorSet;

    /// <summary>False when the turn has hurt what breeds.</summary>
    private bool _shouldBreed = true;

    /// <summary>A hidden object has been uncovered.</summary>
    public event Action<PuzzleHiddenObject>? DeletedHiddenObject;

    public void SetHiddenSet(PuzzleHiddenSet hiddenSet)
    {
        _hiddenSet = hiddenSet;
        _hiddenSet.Stage = _stage;
    }

    public void SetBreedingFloorSet(PuzzleBreedingFloorSet breedingFloorSet)
    {
        _breedingFloorSet = breedingFloorSet;
        _breedingFloorSet.Stage = _stage;
        _breedingFloorSet.Damaged += OnDamageBreedingFloor;
    }

    public override void SetGoalPresenter(PuzzleGoalPresenter goalPresenter)
    {
        base.SetGoalPresenter(goalPresenter);
        _breedingFloorSet?.Init(_stage, goalPresenter);
    }

    public override bool ExistProcess() => GetBreedingFloorNum() > 0;

    public override void PlayAfterProcess() => _shouldBreed = true;

    /// <summary>Whether an uncovered object is on its way, or a trunk is opening.</summary>
    public bool IsWorking() => _hiddenSet is { IsWorking: true };

    /// <summary>What a breeding floor does not use up goes on to the hidden one below.</summary>
    public void DamageFloor(PuzzleSlotSet slotSet, Vector2Int position, int damage)
    {
        // The cell counts the hits that it keeps from the floor, so it is asked once, and only for hits that reach it.
        if (slotSet.GetSlot(position) is not { } slot || PuzzleSlotUtility.IsSemiPermanentLock(slot) || !slot.CanDamageFloor())
        {
            return;
        }

        var remainingDamage = _breedingFloorSet?.DecreaseFloorEnduranceValue(position, damage) ?? damage;
        if (remainingDamage > 0)
        {
            _hiddenSet?.DecreaseFloorEnduranceValue(position, remainingDamage);
        }
    }

    /// <summary>Deals the whole damage to each cell.</summary>
    public void DamageFloors(PuzzleSlotSet slotSet, IReadOnlyList<Vector2Int> positionList, int damage)
    {
        foreach (var position in positionList)
        {
            DamageFloor(slotSet, position, damage);
        }
    }

    /// <summary>Offers a match beside a cell to the hidden-object areas.</summary>
    /// <param name="damagedAreaList">Those that this match has hit already; they take no second hit.</param>
    public void DamageHiddenObjectAreaIfNeeded(Vector2Int position, List<PuzzleHiddenObjectArea> damagedAreaList) =>
        _hiddenSet?.DamageIfNeeded(position, damagedAreaList);

    /// <summary>Offers a wave of a blast to the hidden-object areas.</summary>
    /// <param name="damagedAreaList">Those that this blast has hit already; they take no second hit.</param>
    public void DamageHiddenObjectAreaIfNeeded(
        IReadOnlyList<Vector2Int> positionList, List<PuzzleHiddenObjectArea> damagedAreaList) =>
        _hiddenSet?.DamageIfNeeded(positionList, damagedAreaList);

    public void OnDeleteHiddenObject(PuzzleHiddenObject hiddenObject) => DeletedHiddenObject?.Invoke(hiddenObject);

    public void OnRelaseBreedingFixedPiece() => _shouldBreed = false;

    public List<Vector2Int> GetHiddenFloorPositionList() => _hiddenSet?.GetFloorPositionList() ?? [];

    public List<Vector2Int> GetHiddenObjectFloorPositionList() => _hiddenSet?.GetHiddenObjectFloorPositionList() ?? [];

    public List<Vector2Int> GetHiddenSniperObjectFloorPositionList() => _hiddenSet?.GetHiddenSniperObjectFloorPositionList() ?? [];

    public List<Vector2Int> GetHiddenObjectAreaPositionList() => _hiddenSet?.GetHiddenObjectAreaPositionList() ?? [];

    public int GetHiddenFloorNum() => _hiddenSet?.GetFloorNum() ?? 0;

    public bool ExistHiddenFloor(Vector2Int position) => _hiddenSet?.ExistFloor(position) ?? false;

    /// <summary>Null when the stage has no breeding floors.</summary>
    public List<Vector2Int>? GetBreedingFloorPositionList() => _breedingFloorSet?.GetFloorPositionList();

    public int GetBreedingFloorNum() => _breedingFloorSet?.GetFloorNum() ?? 0;

    public bool ExistBreedingFloor(Vector2Int position) => _breedingFloorSet?.ExistFloor(position) ?? false;

    protected override bool ShouldProcess() => _shouldBreed && ExistProcess();

    protected override void PlayProcess() => _breedingFloorSet!.BreedIfNeeded(Finish);

    private void OnDamageBreedingFloor() => _shouldBreed = false;
}
