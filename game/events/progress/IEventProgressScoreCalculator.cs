namespace Brindlecourt;

/// <summary>Tells what a finished play brings to the live events.</summary>
public interface IEventProgressScoreCalculator
{
    /// <summary>False for a balloon stage, which brings nothing to any of them.</summary>
    bool CountsForEvents { get; }

    /// <summary>Whether it is one more stage cleared in a row.</summary>
    bool CountsForContinuousClear { get; }

    bool CountsForQuotaEvent { get; }

    int SeasonEventScore { get; }

    int RankingEventScore { get; }

    int ExtraRankingScore { get; }

    int CalcQuotaEventScore(QuotaEventMasterInfo quotaEventMaster);
}
