namespace Brindlecourt;

/// <summary>Counts the goals of the stage down and says, once, when all are met. After that nothing counts any more.</summary>
public sealed class PuzzleGoalObserver : Behaviour
{
    private bool _isCleared;

    public event Action<PuzzleGoalSetting>? ChangedProgress;

    public event Action? Cleared;

    /// <summary>As the stage started.</summary>
    public PuzzleGoalSetting OriginalGoalSetting { get; private set; } = new();

    /// <summary>Those of the stage in play, counted down in place.</summary>
    public PuzzleGoalSetting CurrentGoalSetting { get; private set; } = new();

    public void Init(PuzzleGoalSetting goalSetting)
    {
        OriginalGoalSetting = new PuzzleGoalSetting(goalSetting);
        CurrentGoalSetting = goalSetting;
        _isCleared = false;
    }

    /// <summary>Counts the piece when it is called. None when the stage is cleared.</summary>
    public Action? GetAdvancePieceProgressAction(PuzzlePieceInfo pieceInfo)
    {
        if (_isCleared)
        {
            return null;
        }

        var advance = CurrentGoalSetting.GetAdvancePieceProgressAction(pieceInfo);
        return () => Change(_ => advance?.Invoke());
    }

    public void Change(Action<PuzzleGoalSetting> change)
    {
        // Pieces may still be on their way when the last goal is met.
        if (_isCleared)
        {
            return;
        }

        change(CurrentGoalSetting);
        ChangedProgress?.Invoke(CurrentGoalSetting);
        _isCleared = CurrentGoalSetting.IsAchieved();
        if (_isCleared)
        {
            Cleared?.Invoke();
        }
    }

    public int GetGoalNum(PuzzleGoalType goalType)
    {
        var goals = CurrentGoalSetting.InfoList.FindAll(info => info.GoalType == goalType);
        return goals.Count > 0 ? goals.Sum(info => info.Num) : -1;
    }

    public bool ExistGoal(PuzzlePieceInfo pieceInfo) =>
        CurrentGoalSetting.InfoList.Find(info => info.IsTarget(pieceInfo)) is { Num: > 0 };
}
