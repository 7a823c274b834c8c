namespace Brindlecourt;

/// <summary>The whole ladder of an order.</summary>
public abstract class QuotaEventProgressViewBase : Behaviour
{
    /// <summary>The player has tapped a present that is still to come.</summary>
    public Action<QuotaEventRewardMasterInfo>? OnClicked { get; set; }

    /// <param name="rewardMasters">By ascending goal.</param>
    public abstract void InitializeProgress(QuotaEventMasterInfo eventMaster, QuotaEventRewardMasterInfo[] rewardMasters, int currentCount);

    protected void ShowRewards(QuotaEventProgressRewardIcon[] markers, QuotaEventRewardMasterInfo[] rewardMasters, int currentCount)
    {
        foreach (var (marker, reward) in markers.Zip(rewardMasters))
        {
            marker.UpdateReward(reward.GoalCount, isReceived: currentCount >= reward.GoalCount);
            marker.OnClicked = () => OnClicked?.Invoke(reward);
        }
    }
}
