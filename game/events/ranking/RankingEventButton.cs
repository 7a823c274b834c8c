namespace Brindlecourt;

/// <summary>The fair's button at home, which shows what is collected.</summary>
public sealed class RankingEventButton : RankingButtonBase
{
    [FromTemplate] private Image _goalIcon = null!;

    public void UpdateGoalType(RankingEventGoalType goalType) => _goalIcon.Sprite = CommonSpriteProvider.Instance.GetRankingEventGoalIcon(goalType);
}
