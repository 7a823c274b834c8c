namespace Brindlecourt;

/// <summary>What the player would lose by giving up, as a row of pictures beside the butler.</summary>
public sealed class PuzzleGiveUpConfirmItemContainer : Behaviour
{
    public void AddRankingEventItem(RankingEventMasterInfo eventMaster, int count)
    {
    }

    public void AddContinuousClearItem(ContinuousClearEventMasterInfo eventMaster, int clearCount)
    {
    }

    public void AddQuotaEventItem(QuotaEventMasterInfo eventMaster, int count)
    {
    }
}
