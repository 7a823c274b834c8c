namespace Brindlecourt;

/// <summary>Counts the stages cleared in a row, for each event that rewards them.</summary>
public sealed class ContinuousClearEventDataAccessor
{
    private readonly Dictionary<string, UserDataObject<int>> _clearCounts = [];

    public ContinuousClearEventDataAccessor()
    {
        foreach (var eventMaster in MasterDataAccessor.ContinuousClearEvent.InfoList)
        {
            var saveKey = $"{UserDataKey.CONTINUOUS_CLEAR_EVENT_SCORE}_{eventMaster.Key}";
            if (SaveFileCache.KeyExists(saveKey))
            {
                _clearCounts.TryAdd(eventMaster.Key, new UserDataObject<int>(saveKey, 0));
            }
        }
    }

    /// <summary>None has begun yet.</summary>
    public IReadOnlyList<ContinuousClearEventMasterInfo> GetStartedEvents(int unixTime) => [];

    /// <summary>The head starts that the player has reached in them.</summary>
    public IEnumerable<ContinuousClearBonusMasterInfo> GetActiveBonuses(int unixTime) => GetStartedEvents(unixTime).SelectMany(
        info => MasterDataAccessor.ContinuousClearBonus.GetActiveBonuses(info.BonusGroupId, GetClearCount(info.EventKey)));

    public int GetClearCount(string eventKey) => _clearCounts.GetValueOrDefault(eventKey)?.Value ?? 0;

    public void ResetClearCount()
    {
        foreach (var clearCount in _clearCounts.Values)
        {
            clearCount.Update(0);
        }
    }
}
