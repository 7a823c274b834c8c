namespace Brindlecourt;

/// <summary>Whether a film may be offered for a present. None is, as there are no films yet.</summary>
public sealed class VideoRewardDataAccessor
{
    public ViewHistory ViewHistoryAtPuzzleRetry { get; } = new();

    /// <param name="continuousFailCount">The tries of the stage that failed.</param>
    public bool CanOpenSupportItemChance(int userId, int maxStageNo, int lastPurchasedTime, int continuousFailCount) => false;

    /// <summary>The films that the player has seen in one place.</summary>
    public sealed class ViewHistory
    {
        public bool CanOpenReward(int unixTime, int stageNo) => false;
    }
}
