namespace Brindlecourt;

/// <summary>The player's part in the ranking event. None runs yet.</summary>
public sealed class RankingEventDataAccessor
{
    public RankingEventMasterInfo? CurrentEventMaster => null;
}
