namespace Brindlecourt;

/// <summary>A ladder that is drawn to scale, with the number of each goal.</summary>
public sealed class QuotaEventDefaultProgressView : QuotaEventProgressViewBase
{
    [FromTemplate] private SceneObject _progressStart = null!;
    [FromTemplate] private SceneObject _progressEnd = null!;
    [FromTemplate] private QuotaEventProgressRewardIcon[] _progressIndicators = [];
    [FromTemplate] private Image _progressBar = null!;
    [FromTemplate] private QuotaEventGoalImage _goalIcon = null!;

    public override void InitializeProgress(QuotaEventMasterInfo eventMaster, QuotaEventRewardMasterInfo[] rewardMasters, int currentCount)
    {
        float total = rewardMasters[^1].GoalCount;
        _progressBar.Amount = Math.Clamp(currentCount / total, 0f, 1f);
        _goalIcon.UpdateIcon(eventMaster.GoalType);
        ShowRewards(_progressIndicators, rewardMasters, currentCount);
        foreach (var (marker, reward) in _progressIndicators.Zip(rewardMasters))
        {
            marker.Object.LocalPosition = Vector2.Lerp(_progressStart.LocalPosition, _progressEnd.LocalPosition, reward.GoalCount / total);
        }
    }
}
