namespace Brindlecourt;

/// <summary>The player's part in the extra ranking. None runs yet.</summary>
public sealed class ExtraRankingDataAccessor
{
    public ExtraRankingMasterInfo? CurrentEventMaster => null;

    public bool IsEventStarted => CurrentEventMaster != null;
}
