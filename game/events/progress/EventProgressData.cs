namespace Brindlecourt;

/// <summary>What a clear does for the live events. Making it saves the counts and grants the presents.</summary>
public sealed class EventProgressData
{
    public EventProgressData(int currentUnixTime, IEventProgressScoreCalculator scoreCalculator) => SaveFileCache.SaveTogether(() =>
    {
        foreach (var live in scoreCalculator.CountsForEvents ? HomeAttractions.LiveEvents : [])
        {
            live.CountClear(currentUnixTime, scoreCalculator, this);
        }
    });

    public bool HasContinuousClearBonusProgress => ContinuousClearBonusEventMaster is not null;

    public bool HasQuotaEventProgress => QuotaEventMaster is not null;

    /// <summary>The first of those that run.</summary>
    public ContinuousClearEventMasterInfo? ContinuousClearBonusEventMaster { get; internal set; }

    public int ContinuousClearCountBefore { get; internal set; }

    public int ContinuousClearCountAfter { get; internal set; }

    /// <summary>In any of the events that run.</summary>
    public bool ContinuousClearBonusUpgraded { get; internal set; }

    /// <summary>Null when no order runs, or it was filled before this clear.</summary>
    public QuotaEventMasterInfo? QuotaEventMaster { get; internal set; }

    public QuotaEventUtil.ProgressParam? QuotaEventInitialState { get; internal set; }

    public QuotaEventUtil.ProgressAnimationParam? QuotaEventProgress { get; internal set; }

    /// <summary>One for each goal that was crossed.</summary>
    public List<Receipt> QuotaEventReceipts { get; } = [];

    public bool HasQuotaEventCleared { get; internal set; }
}
