using R3;

namespace Brindlecourt;

/// <summary>
/// An offer that comes again and again: it opens for a term, can be taken once in it, and comes back after a wait. What is saved
/// changes only when somebody calls, never with time alone.
/// </summary>
public abstract class ScheduledDataAccessorBase
{
    private readonly UserDataObject<int> _currentTermId;
    private readonly SavedTime _scheduledEndTime;
    private readonly SavedTime _scheduledReopenTime;
    private readonly UserDataObject<int> _lastTriggeredTermId;
    private readonly UserDataObject<int> _currentState;

    protected ScheduledDataAccessorBase(
        string termIdKey, string endTimeKey, string reopenTimeKey, string lastTriggeredTermIdKey, string stateKey)
    {
        _currentTermId = new UserDataObject<int>(termIdKey, 0);
        _scheduledEndTime = new SavedTime(endTimeKey);
        _scheduledReopenTime = new SavedTime(reopenTimeKey);
        _lastTriggeredTermId = new UserDataObject<int>(lastTriggeredTermIdKey, -1);
        _currentState = new UserDataObject<int>(stateKey, (int)ScheduleState.NotReachedOpenLevel);
    }

    public enum ScheduleState
    {
        /// <summary>The player is not far enough for the first offer.</summary>
        NotReachedOpenLevel,
        Opening,

        /// <summary>The term runs on, but the player has taken its offer.</summary>
        AlreadyTriggered,

        /// <summary>The next term begins when the player sees the offer.</summary>
        GotReadyButNotOpened,
        WaitingNextTerm,
    }

    public Observable<ScheduleState> ObservableState => _currentState.Observable.Select(state => (ScheduleState)state);

    public int EndedAt => _scheduledEndTime.GetEffectiveTime(ServerTime.UnixTimeNow, OpenTermSeconds);

    /// <summary>The stage that must be cleared before the first offer.</summary>
    protected abstract int OpenStage { get; }

    protected abstract int OpenTermSeconds { get; }

    /// <summary>From the end of a term to the next one.</summary>
    protected abstract int WaitTermSeconds { get; }

    protected ScheduleState StoredState => (ScheduleState)_currentState.Value;

    /// <summary>Negative once the end has passed.</summary>
    public int GetRemainSec(int unixTime) => EndedAt - unixTime;

    /// <summary>The state at this moment, which is not saved.</summary>
    public ScheduleState GetCurrentState() =>
        StoredState == ScheduleState.NotReachedOpenLevel ? GetStateInStarter()
        : ServerTime.UnixTimeNow < EndedAt ? GetStateInOpeningTerm()
        : GetStateInWaitingTerm();

    public ScheduleState UpdateCurrentState()
    {
        // A wait that was saved on a wrong date counts from this call on, which must not come only when the term has ended.
        GetReopenTime();
        var state = GetCurrentState();
        _currentState.Update((int)state);
        return state;
    }

    public virtual void OpenNextTerm()
    {
        _currentTermId.Update(_currentTermId.Value + 1);
        _scheduledEndTime.Update(ServerTime.UnixTimeNow + OpenTermSeconds);
        UpdateReopenTime(EndedAt);
        UpdateCurrentState();
    }

    public bool GotReadyToOpen() => StoredState == ScheduleState.GotReadyButNotOpened;

    public bool CanShowButton() => StoredState is ScheduleState.Opening or ScheduleState.GotReadyButNotOpened;

    /// <summary>The player has taken the offer of this term.</summary>
    public void UpdateLastTriggered() => _lastTriggeredTermId.Update(_currentTermId.Value);

    protected static int GetSecondsFromHours(int hour) => hour * 3600;

    protected static int GetSecondsFromDays(int days) => days * 86400;

    /// <summary>Lets the wait begin at another moment. A term that still runs is not cut short by it.</summary>
    protected void UpdateReopenTime(int waitStartsAt) => _scheduledReopenTime.Update(waitStartsAt + WaitTermSeconds);

    protected virtual ScheduleState GetStateInStarter() =>
        UserDataAccessorManager.PuzzleDataAccessor.IsCleared(OpenStage)
            ? ScheduleState.GotReadyButNotOpened
            : ScheduleState.NotReachedOpenLevel;

    protected virtual ScheduleState GetStateInOpeningTerm() =>
        _lastTriggeredTermId.Value == _currentTermId.Value ? ScheduleState.AlreadyTriggered : ScheduleState.Opening;

    protected virtual ScheduleState GetStateInWaitingTerm() =>
        ServerTime.UnixTimeNow < GetReopenTime() ? ScheduleState.WaitingNextTerm : ScheduleState.GotReadyButNotOpened;

    private int GetReopenTime() =>
        _scheduledReopenTime.GetEffectiveTime(ServerTime.UnixTimeNow, OpenTermSeconds + WaitTermSeconds);
}
