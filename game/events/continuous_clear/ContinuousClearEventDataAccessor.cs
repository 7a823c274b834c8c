namespace Brindlecourt;

/// <summary>Counts the stages cleared in a row, for each event that has started and is not finished yet. All counts move together.</summary>
public sealed class ContinuousClearEventDataAccessor
{
    private readonly OrderedDictionary<string, UserDataObject<int>> _clearCounts = [];

    public ContinuousClearEventDataAccessor()
    {
        foreach (var eventMaster in IsEventUnlocked() ? Events.InfoList : [])
        {
            if (SaveFileCache.KeyExists(GetSaveKey(eventMaster.EventKey)))
            {
                AddCounter(eventMaster.EventKey);
            }
        }
    }

    private static ContinuousClearEventMasterData Events => MasterDataAccessor.ContinuousClearEvent;

    public bool IsEventUnlocked() => UserDataAccessorManager.PuzzleDataAccessor.IsCleared(
        MasterDataAccessor.ConstMasterData.GetConstInt("unlock_continuous_clear_event_stage", 0));

    public bool IsStarted(string eventKey) => _clearCounts.ContainsKey(eventKey);

    public void StartEvent(string eventKey) => AddCounter(eventKey).Update(0);

    public ContinuousClearEventMasterInfo? GetOpenedWithoutStartedEventMaster(int currentUnixTime) => IsEventUnlocked()
        ? Events.InfoList.FirstOrDefault(info => !IsStarted(info.EventKey) && info.StartedAt <= currentUnixTime && currentUnixTime < info.FinishedAt)
        : null;

    /// <summary>Starts one at most.</summary>
    public bool StartEventIfNeeded(int unixTime)
    {
        if (GetOpenedWithoutStartedEventMaster(unixTime) is not { } eventMaster)
        {
            return false;
        }

        StartEvent(eventMaster.EventKey);
        return true;
    }

    public IReadOnlyList<ContinuousClearEventMasterInfo> GetStartedEvents(int unixTime) =>
        [.. CountedEvents().Where(info => unixTime < info.FinishedAt)];

    /// <summary>The head starts that the player has reached in them.</summary>
    public IEnumerable<ContinuousClearBonusMasterInfo> GetActiveBonuses(int unixTime) => GetStartedEvents(unixTime).SelectMany(
        info => MasterDataAccessor.ContinuousClearBonus.GetActiveBonuses(info.BonusGroupId, GetClearCount(info.EventKey)));

    public int GetMaxClearCount() => _clearCounts.Values.Select(static count => count.Value).DefaultIfEmpty().Max();

    public int GetClearCount(string eventKey) => _clearCounts.GetValueOrDefault(eventKey)?.Value ?? 0;

    public void FinishEvent(string eventKey)
    {
        if (_clearCounts.Remove(eventKey))
        {
            SaveFileCache.DeleteKey(GetSaveKey(eventKey));
        }
    }

    public void FinishAllClosedEvents(int unixTime) =>
        CountedEvents().Where(info => info.FinishedAt <= unixTime).ToList().ForEach(info => FinishEvent(info.EventKey));

    public void IncrementClearCount() => ChangeAll(static count => count + 1);

    public void ResetClearCount() => ChangeAll(static _ => 0);

    private static string GetSaveKey(string eventKey) => $"{UserDataKey.CONTINUOUS_CLEAR_EVENT_SCORE}_{eventKey}";

    private UserDataObject<int> AddCounter(string eventKey) =>
        _clearCounts[eventKey] = _clearCounts.GetValueOrDefault(eventKey) ?? new(GetSaveKey(eventKey), 0);

    private IEnumerable<ContinuousClearEventMasterInfo> CountedEvents() =>
        _clearCounts.Keys.Select(static key => Events.GetInfo(key).UnlessFarAhead()).OfType<ContinuousClearEventMasterInfo>();

    private void ChangeAll(Func<int, int> change)
    {
        foreach (var clearCount in _clearCounts.Values)
        {
            clearCount.Update(change(clearCount.Value));
        }
    }
}
