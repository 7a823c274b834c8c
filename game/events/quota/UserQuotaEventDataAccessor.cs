using System.Diagnostics.CodeAnalysis;

namespace Brindlecourt;

/// <summary>The order that cleared stages help to fill. None has come in yet.</summary>
public sealed class UserQuotaEventDataAccessor
{
    public bool IsStarted(int unixTime, [NotNullWhen(true)] out QuotaEventMasterInfo? eventMaster)
    {
        eventMaster = null;
        return false;
    }

    public bool IsCleared(QuotaEventMasterInfo eventMaster) => false;
}
