namespace Brindlecourt;

/// <summary>Tells what a finished play brings to the live events.</summary>
public interface IEventProgressScoreCalculator
{
    int CalcQuotaEventScore(QuotaEventMasterInfo quotaEventMaster);
}
