namespace Brindlecourt;

/// <summary>The goals of the stage, for all who report progress or ask what is still wanted.</summary>
public sealed class PuzzleGoalPresenter : Behaviour, IPuzzleSpawnGoals
{
    private PuzzleGoalObserver _observer = null!;

    /// <summary>All goals are met. Raised once in a stage.</summary>
    public event Action? Cleared;

    public PuzzleGoalSetting OriginalGoalSetting => _observer.OriginalGoalSetting;

    public PuzzleGoalSetting CurrentGoalSetting => _observer.CurrentGoalSetting;

    /// <param name="goalSetting">Of the stage in play. It is counted down in place.</param>
    public void Init(PuzzleGoalSetting goalSetting)
    {
        _observer = Object.GetOrAdd<PuzzleGoalObserver>();
        _observer.Init(goalSetting);
        _observer.Cleared += OnClear;
        if (Get<PuzzleGoalProgressView>() is { } view)
        {
            view.Init(goalSetting);
            _observer.ChangedProgress += view.UpdateText;
        }
    }

    /// <summary>Counts the piece when it is called, usually at the end of its flight. None when the stage is cleared.</summary>
    public Action? GetAdvancePieceProgressAction(PuzzlePieceInfo pieceInfo) => _observer.GetAdvancePieceProgressAction(pieceInfo);

    public void UpdateHiddenObjectProgress() => _observer.Change(static goals => goals.AdvanceHiddenObjectProgress());

    public void UpdateDamageReleasePassThroughSlotProgress() =>
        _observer.Change(static goals => goals.AdvanceDamageReleasePassThroughSlotProgress());

    /// <summary>A cell itself has gone; only transparent covers count.</summary>
    public void UpdateSlotProgress(PuzzleSlotType slotType)
    {
        if (slotType == PuzzleSlotType.TransparentCoverSlot)
        {
            _observer.Change(static goals => goals.AdvanceProgress(PuzzleGoalType.TransparentCoverSlot));
        }
    }

    public void UpdateAreaProgress(PuzzleAreaGimmick areaGimmick) => _observer.Change(goals => goals.UpdateAreaProgress(areaGimmick));

    public void SetBreedingPieceGoalNum(int breedingPieceNum, int breedingSourcePieceNum) =>
        _observer.Change(goals => goals.SetBreedingPieceGoalNum(breedingPieceNum, breedingSourcePieceNum));

    public void SetBreedingFloorNum(int breedingFloorNum) => _observer.Change(goals => goals.SetBreedingFloorNum(breedingFloorNum));

    /// <summary>How many are still wanted; -1 when the stage has no such goal.</summary>
    public int GetGoalNum(PuzzleGoalType goalType) => _observer.GetGoalNum(goalType);

    public bool ExistGoal(PuzzlePieceInfo pieceInfo) => _observer.ExistGoal(pieceInfo);

    public bool ExistGoal(PuzzlePiece piece) => ExistGoal(new PuzzlePieceInfo(piece));

    private void OnClear() => Cleared?.Invoke();
}
