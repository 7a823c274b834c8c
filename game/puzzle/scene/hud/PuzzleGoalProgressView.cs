namespace Brindlecourt;

/// <summary>The goals above the board. Whatever counts for one of them flies to its icon.</summary>
public sealed class PuzzleGoalProgressView : Behaviour
{
    /// <summary>In the order of the goals.</summary>
    [FromTemplate] private SceneObject[] _icons = [];

    private PuzzleGoalSetting _goalSetting = new();

    public void Init(PuzzleGoalSetting goalSetting) => _goalSetting = goalSetting;

    /// <summary>Where flights to the first goal of the kind end; the middle of the world when there is none.</summary>
    public Vector2 GetUIPosition(PuzzleGoalType goalType) => GetIconPosition(goal => goal.GoalType == goalType);

    public Vector2 GetPieceUIPosition(PuzzlePieceInfo pieceInfo) => GetIconPosition(goal => goal.IsTarget(pieceInfo));

    private Vector2 GetIconPosition(Predicate<PuzzleGoalInfo> isMeant)
    {
        var index = _goalSetting.InfoList.FindIndex(isMeant);
        return index >= 0 && index < _icons.Length ? _icons[index].Position : Vector2.Zero;
    }
}
