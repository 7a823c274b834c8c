namespace Brindlecourt;

/// <summary>The one deed by which the game gives things. Showing them is another: see <see cref="RewardDialog.For"/>.</summary>
public static class Gift
{
    /// <summary>Gives the goods and leaves their mark in one write, so that a program that is killed has done both or neither.</summary>
    /// <param name="itemCounts">A key without a count, or a count without a key, is left out.</param>
    /// <param name="mark">Notes that this was given, so that it does not come twice.</param>
    public static Receipt Grant(GiftReason reason, IReadOnlyList<string> itemKeys, IReadOnlyList<int> itemCounts, Action? mark = null)
    {
        SaveFileCache.SaveTogether(() =>
        {
            mark?.Invoke();
            foreach (var (itemKey, count) in itemKeys.Zip(itemCounts))
            {
                RewardUtility.AddReward(itemKey, count);
            }
        });
        if (FindTiming(reason) is { } timing)
        {
            AnalyticsManager.Instance.SendReceiveResourceEvent(itemKeys, itemCounts, timing);
        }

        return new Receipt(itemKeys, itemCounts);
    }

    /// <inheritdoc cref="Grant(GiftReason, IReadOnlyList{string}, IReadOnlyList{int}, Action?)"/>
    public static Receipt Grant(GiftReason reason, string itemKey, int itemCount, Action? mark = null) => Grant(reason, [itemKey], [itemCount], mark);

    /// <summary>How the log of events calls it. Not every gift is noted there, and what was paid for is noted with its price.</summary>
    private static string? FindTiming(GiftReason reason) => reason switch
    {
        GiftReason.Present => AnalyticsManager.RESOURCE_EVENT_TIMING_PRESENT,
        GiftReason.VideoAd => AnalyticsManager.RESOURCE_EVENT_TIMING_VIDEO_AD,
        GiftReason.StageCleared => AnalyticsManager.RESOURCE_EVENT_TIMING_PUZZLE_PLAY,
        GiftReason.DailyBonus => AnalyticsManager.RESOURCE_EVENT_DAILY_BONUS,
        GiftReason.Story => AnalyticsManager.RESOURCE_EVENT_TIMING_STORY,
        GiftReason.SeasonFree => AnalyticsManager.RESOURCE_EVENT_TIMING_SEASON_EVENT_FREE,
        GiftReason.SeasonPaid => AnalyticsManager.RESOURCE_EVENT_TIMING_SEASON_EVENT_PAID,
        GiftReason.SeasonTreasure => AnalyticsManager.RESOURCE_EVENT_TIMING_SEASON_EVENT_TREASURE,
        GiftReason.QuotaEvent => AnalyticsManager.RESOURCE_EVENT_TIMING_QUOTA_EVENT,
        GiftReason.RankingGoal => AnalyticsManager.RESOURCE_EVENT_TIMING_RANKING_INITIAL_GOAL,
        GiftReason.RankingReward => AnalyticsManager.RESOURCE_EVENT_TIMING_RANKING_REWARD,
        GiftReason.ExtraRankingReward => AnalyticsManager.RESOURCE_EVENT_TIMING_EXTRA_RANKING_REWARD,
        _ => null,
    };
}
