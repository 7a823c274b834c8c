/*
 * Feeds the balloon's window from the saved state. A timer subscription recalculates lives and
 * remaining times into reactive properties, which tell their subscribers only when a value
 * changes. Stage and rewards are instead read from the accessor on each call. Whoever creates it
 * must dispose it, or the timer goes on updating it.
 */
using R3;

namespace Brindlecourt;

/// <summary>What the balloon's window shows, and what of it changes while the window is open.</summary>
public sealed class BalloonEventData : IDisposable, IBalloonEventRewardReceiveChecker
{
    private readonly ReactiveProperty<int> _currentLife = new();
    private readonly ReactiveProperty<int> _remainSecToRecoverLife = new();
    private readonly ReactiveProperty<int> _remainSecToFinishEvent = new();
    private readonly IDisposable _timer;

    public BalloonEventData(BalloonEventMasterInfo eventMaster)
    {
        EventMaster = eventMaster;
        _timer = RefreshTimer.Ticks.Subscribe(_ => UpdateTick());
        // Fills the values without waiting for the first tick; EventMaster must be set by then,
        // because the end time is read from it.
        UpdateTick();
    }

    public BalloonEventMasterInfo EventMaster { get; }

    public Observable<int> CurrentLife => _currentLife;

    public Observable<int> RemainSecToRecoverLife => _remainSecToRecoverLife;

    public Observable<int> RemainSecToFinishEvent => _remainSecToFinishEvent;

    /// <summary>As it was when the window opened.</summary>
    public bool IsPreviousPuzzleFailed { get; } = Balloon.IsPreviousPuzzleFailed;

    public bool CanRecoverLife => Balloon.IsLifeZero;

    public int CurrentStage => Balloon.CurrentStage;

    public int MaxRewardReceivedStage => Balloon.MaxRewardReceivedStage;

    private static UserBalloonEventDataAccessor Balloon => UserDataAccessorManager.BalloonEventDataAccessor;

    public bool IsRewardReceived(int stage) => Balloon.IsRewardReceived(stage);

    /// <summary>
    /// The timer goes first, so that no tick writes to a property already disposed.
    /// </summary>
    public void Dispose() => Disposable.Dispose(_timer, _currentLife, _remainSecToRecoverLife, _remainSecToFinishEvent);

    private void UpdateTick()
    {
        // One reading of the clock serves all three values, so they agree with each other.
        var now = ServerTime.UnixTimeNow;
        _currentLife.Value = Balloon.CalcCurrentLife(now);
        _remainSecToRecoverLife.Value = Balloon.CalcLifeRemainSecondToRecover(now);
        _remainSecToFinishEvent.Value = Math.Max(0, EventMaster.FinishedAt - now);
    }
}
