namespace Brindlecourt;

/// <summary>The player's part in the extra ranking. None runs yet.</summary>
public sealed class ExtraRankingDataAccessor
{
    public ExtraRankingMasterInfo? CurrentEventMaster => null;

    public bool IsEventStarted => CurrentEventMaster != null;

    // TODO: the rank that the server told last, with the extra ranking.
    public int CurrentRank => 0;
}
