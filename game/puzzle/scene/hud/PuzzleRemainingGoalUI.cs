using System.Globalization;

namespace Brindlecourt;

/// <summary>How much of a goal is done when the stage is about to end.</summary>
public sealed class PuzzleRemainingGoalUI : PuzzleGoalUI
{
    /// <summary>Holds both numbers.</summary>
    [FromTemplate] private SceneObject _textParent = null!;
    [FromTemplate] private Label _originalNumText = null!;
    [FromTemplate] private SceneObject _clearedMark = null!;
    [FromTemplate] private SceneObject _missMark = null!;

    private int _originalNum;
    private int _shownNum;

    /// <param name="originalGoalInfo">The goal as the stage started. Some grow on the way.</param>
    public void UpdateOriginalText(PuzzleGoalInfo originalGoalInfo)
    {
        _originalNum = originalGoalInfo.Num;
        ShowProgress();
    }

    /// <summary>Nothing to say without the original goal.</summary>
    protected override void UpdateText()
    {
    }

    // While the player thinks, pieces may still arrive.
    protected override void OnUpdate()
    {
        if (_shownNum != GoalInfo.Num)
        {
            ShowProgress();
        }
    }

    private void ShowProgress()
    {
        _shownNum = GoalInfo.Num;
        var total = Math.Max(_originalNum, GoalInfo.Num);
        _originalNumText.Text = total.ToString(CultureInfo.InvariantCulture);
        CurrentNum = total - GoalInfo.Num;
        _clearedMark.SetActive(GoalInfo.Num == 0);
        _missMark.SetActive(GoalInfo.Num > 0);
        _textParent.SetActive(GoalInfo.Num > 0);
    }
}
