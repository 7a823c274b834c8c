using System.Diagnostics.CodeAnalysis;

namespace Brindlecourt;

/// <summary>The order that cleared stages help to fill. One that has ended stays here until the next takes its place.</summary>
public sealed class UserQuotaEventDataAccessor
{
    private readonly UserDataObject<string> _eventKey = new(UserDataKey.QUOTA_EVENT_CURRENT_KEY, "");
    private readonly UserDataObject<int> _score = new(UserDataKey.QUOTA_EVENT_SCORE, 0);

    public int CurrentScore => _score.Value;

    public QuotaEventMasterInfo? CurrentEventMaster =>
        string.IsNullOrEmpty(_eventKey.Value) ? null : MasterDataAccessor.QuotaEventMasterData.GetInfo(_eventKey.Value).UnlessFarAhead();

    public bool IsEventUnlocked() =>
        UserDataAccessorManager.PuzzleDataAccessor.IsCleared(MasterDataAccessor.ConstMasterData.GetConstInt("unlock_quota_event_stage", 0));

    public void StartEvent(QuotaEventMasterInfo eventMaster) => SaveFileCache.SaveTogether(() =>
    {
        _eventKey.Update(eventMaster.EventKey);
        _score.Update(0);
    });

    /// <summary>Also begins anew what runs already: ask <see cref="IsStarted"/> first.</summary>
    public bool StartEventIfNeeded(int currentUnixTime)
    {
        if (MasterDataAccessor.QuotaEventMasterData.FindEvent(currentUnixTime) is not { } eventMaster)
        {
            return false;
        }

        StartEvent(eventMaster);
        return true;
    }

    public bool IsStarted(int currentUnixTime, [NotNullWhen(true)] out QuotaEventMasterInfo? currentEventMaster)
    {
        currentEventMaster = CurrentEventMaster is { } info && currentUnixTime < info.FinishedAt ? info : null;
        return currentEventMaster != null;
    }

    /// <summary>Whether an order has neither ended nor been filled.</summary>
    public bool IsRunning(int currentUnixTime, [NotNullWhen(true)] out QuotaEventMasterInfo? currentEventMaster) =>
        IsStarted(currentUnixTime, out currentEventMaster) && !IsCleared(currentEventMaster);

    public bool IsCleared(QuotaEventMasterInfo? currentEventMaster) => currentEventMaster != null && FindNextReward(currentEventMaster) == null;

    public QuotaEventRewardMasterInfo? GetNextRewardMaster() => CurrentEventMaster is { } info ? FindNextReward(info) : null;

    public void AddScore(int score) => _score.Update(Math.Max(0, CurrentScore + score));

    private QuotaEventRewardMasterInfo? FindNextReward(QuotaEventMasterInfo eventMaster) =>
        MasterDataAccessor.QuotaEventRewardMasterData.GetRewards(eventMaster.RewardGroupId).FirstOrDefault(reward => reward.GoalCount > CurrentScore);
}
