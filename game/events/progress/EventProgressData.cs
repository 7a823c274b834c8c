namespace Brindlecourt;

/// <summary>What a regular clear does for the tower and the order. Making it saves the counts and grants the presents.</summary>
public sealed class EventProgressData
{
    public EventProgressData(int currentUnixTime, IEventProgressScoreCalculator scoreCalculator) => SaveFileCache.SaveTogether(() =>
    {
        CountContinuousClear(currentUnixTime);
        CountQuota(currentUnixTime, scoreCalculator);
    });

    /// <summary>The first of those that run.</summary>
    public ContinuousClearEventMasterInfo? ContinuousClearBonusEventMaster { get; private set; }

    public int ContinuousClearCountBefore { get; private set; }

    public int ContinuousClearCountAfter { get; private set; }

    /// <summary>In any of the events that run.</summary>
    public bool ContinuousClearBonusUpgraded { get; private set; }

    /// <summary>Null when no order runs, or it was filled before this clear.</summary>
    public QuotaEventMasterInfo? QuotaEventMaster { get; private set; }

    public QuotaEventUtil.ProgressParam? QuotaEventInitialState { get; private set; }

    public QuotaEventUtil.ProgressAnimationParam? QuotaEventProgress { get; private set; }

    public bool HasQuotaEventCleared { get; private set; }

    private void CountContinuousClear(int now)
    {
        var accessor = UserDataAccessorManager.ContinuousClearEventDataAccessor;
        if (accessor.GetStartedEvents(now) is not [var eventMaster, ..])
        {
            return;
        }

        var bonusCount = accessor.GetActiveBonuses(now).Count();
        ContinuousClearBonusEventMaster = eventMaster;
        ContinuousClearCountBefore = accessor.GetClearCount(eventMaster.EventKey);
        accessor.IncrementClearCount();
        ContinuousClearCountAfter = accessor.GetClearCount(eventMaster.EventKey);
        ContinuousClearBonusUpgraded = accessor.GetActiveBonuses(now).Count() > bonusCount;
    }

    private void CountQuota(int now, IEventProgressScoreCalculator scoreCalculator)
    {
        var accessor = UserDataAccessorManager.QuotaEventDataAccessor;
        if (!accessor.IsStarted(now, out var eventMaster) || accessor.IsCleared(eventMaster))
        {
            return;
        }

        var before = accessor.CurrentScore;
        accessor.AddScore(scoreCalculator.CalcQuotaEventScore(eventMaster));
        QuotaEventMaster = eventMaster;
        QuotaEventInitialState = QuotaEventUtil.CalcProgress(eventMaster, before);
        QuotaEventProgress = QuotaEventUtil.CalcProgressAnimationParam(eventMaster, before, accessor.CurrentScore);
        HasQuotaEventCleared = accessor.IsCleared(eventMaster);

        // Nothing but the score records a crossed goal, so what is not saved with it could be lost.
        foreach (var reward in QuotaEventProgress?.AddedRewards ?? [])
        {
            RewardUtility.AddRewards(reward.ItemIds, reward.ItemCounts);
            AnalyticsManager.Instance.SendReceiveResourceEvent(reward.ItemIds, reward.ItemCounts, AnalyticsManager.RESOURCE_EVENT_TIMING_QUOTA_EVENT);
        }
    }
}
