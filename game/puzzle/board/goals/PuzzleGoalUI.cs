using System.Globalization;

namespace Brindlecourt;

/// <summary>One goal with its icon and a number.</summary>
public abstract class PuzzleGoalUI : Behaviour
{
    [FromTemplate] private Image _goalIcon = null!;
    [FromTemplate] private Label _currentNumText = null!;

    protected PuzzleGoalInfo GoalInfo { get; private set; } = new();

    /// <summary>Counts what is still to do, unless the display says otherwise.</summary>
    protected int CurrentNum
    {
        set => _currentNumText.Text = value.ToString(CultureInfo.InvariantCulture);
    }

    public virtual void Init(PuzzleGoalInfo goalInfo)
    {
        GoalInfo = goalInfo;
        _goalIcon.Sprite = CommonSpriteProvider.Instance.GetGoalIconSprite(goalInfo);
        UpdateText();
    }

    public virtual void UpdateText(PuzzleGoalInfo goalInfo)
    {
        GoalInfo = goalInfo;
        UpdateText();
    }

    protected abstract void UpdateText();
}
