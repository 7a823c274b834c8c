using System.Diagnostics.CodeAnalysis;

namespace Brindlecourt;

/// <summary>How far the player has come in the season. None runs yet.</summary>
public sealed class UserSeasonEventDataAccessor
{
    public bool IsGoldTicketActivated => false;

    public bool IsStarted(int unixTime, [NotNullWhen(true)] out SeasonEventMasterInfo? eventMaster)
    {
        eventMaster = null;
        return false;
    }

    public bool IsCleared(SeasonEventMasterInfo eventMaster) => false;
}
