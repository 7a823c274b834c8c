/*
 * Starts and finishes the home events and opens their windows. The enqueuing methods start an
 * event's record at once and leave its introduction window to the queue. When that entry runs it
 * looks the event up again and answers null if it is gone, which lets the next entry run. The
 * balloon event also has a button, redrawn on registration, on starting, after its window closes
 * and on a press that finds the event over.
 */
namespace Brindlecourt;

// The balloon, the order book and the tower: they begin and end at home.
public sealed partial class MyRoomPresenter
{
    private static UserBalloonEventDataAccessor Balloon => UserDataAccessorManager.BalloonEventDataAccessor;

    private static UserQuotaEventDataAccessor Quota => UserDataAccessorManager.QuotaEventDataAccessor;

    private static void UpdateContinuousClearEvents()
    {
        var (accessor, now) = (UserDataAccessorManager.ContinuousClearEventDataAccessor, ServerTime.UnixTimeNow);
        // Closed events are finished first, so the start below sees the state without them. Both
        // use the same moment, so an event ending just now is judged alike by the two calls.
        accessor.FinishAllClosedEvents(now);
        accessor.StartEventIfNeeded(now);
    }

    private void RegisterBalloonEvent()
    {
        // Finishing comes before the button update, which would otherwise be drawn from an event
        // that is already over.
        Balloon.FinishEventIfNeeded();
        _view.BalloonEventButton.OnClicked = Validated(OnBalloonEventButtonPushed);
        UpdateBalloonEventButton();
    }

    private void UpdateBalloonEventButton() => _view.UpdateBalloonEventButton(Balloon.CanOpenCurrentEvent ? Balloon.CurrentEventMaster : null);

    private void OnBalloonEventButtonPushed()
    {
        if (Balloon.CanOpenCurrentEvent)
        {
            OpenBalloonEventWindow();
        }
        else
        {
            // The event can end between drawing the button and pressing it. The press then only
            // brings the button up to date.
            UpdateBalloonEventButton();
        }
    }

    private void EnqueueBalloonEventWindowIfNeeded()
    {
        if (PuzzleData.IsCleared(MasterDataAccessor.ConstMasterData.GetConstInt("balloon_event_open_condition_stage", 0))
            && !Balloon.IsStarted
            && MasterDataAccessor.BalloonEventMasterData.InfoList.FindCurrent(ServerTime.UnixTimeNow) is { } eventMaster)
        {
            // Started now rather than when the window opens, because the entry finds its event
            // through CurrentEventMaster and the button update below reads the same accessor.
            Balloon.StartEvent(eventMaster);
            Enqueue(OpenBalloonEventStartWindow);
            UpdateBalloonEventButton();
        }
    }

    private StackableCanvas? OpenBalloonEventStartWindow()
    {
        if (Balloon.CurrentEventMaster is not { } eventMaster)
        {
            return null;
        }

        _view.HideUi();
        var window = PushCanvasTemplate<BalloonEventStartWindow>(BalloonEventStartWindow.TemplatePath);
        // Play empties the queue, so no waiting greeting opens between this window and what
        // follows it.
        window.OnPlay = _windowOpenCallHandler.Clear;
        // The choice is made after the closing animation, not when the window opens. If the event
        // can still be opened its window follows, otherwise the UI hidden above is shown again.
        window.OnAfterCloseAnimation = () => (Balloon.CanOpenCurrentEvent ? (Action)OpenBalloonEventWindow : _view.ShowUi)();
        window.Show(eventMaster, enableCloseByTouchOutside: false);
        return window;
    }

    /// <summary>
    /// Tells the caller whether a window was opened. Without a puzzle result, or with the event
    /// closed, it answers false and changes nothing.
    /// </summary>
    private bool OpenBalloonEventWindowAfterPuzzle()
    {
        if (Balloon.PreviousPuzzleResult == UserBalloonEventDataAccessor.PuzzleResult.NotPlayed || !Balloon.CanOpenCurrentEvent)
        {
            return false;
        }

        OpenBalloonEventWindow();
        return true;
    }

    private void OpenBalloonEventWindow()
    {
        var window = HideUiFor(PushCanvasTemplate<BalloonEventWindow>(BalloonEventWindow.TemplatePath));
        window.OnAfterCloseAnimation += UpdateBalloonEventButton;
        window.Show();
    }

    private void EnqueueQuotaEventWindow()
    {
        var now = ServerTime.UnixTimeNow;
        // StartEventIfNeeded comes last because it changes state: it is reached only for an
        // unlocked event that has not started, and the window is queued only if it reports a
        // start.
        if (Quota.IsEventUnlocked() && !Quota.IsStarted(now, out _) && Quota.StartEventIfNeeded(now))
        {
            Enqueue(OpenQuotaEventStartWindow);
        }
    }

    private StackableCanvas? OpenQuotaEventStartWindow()
    {
        if (!Quota.IsStarted(ServerTime.UnixTimeNow, out var eventMaster))
        {
            return null;
        }

        var window = PushCanvasTemplate<QuotaEventStartWindow>(eventMaster.EventStartWindowTemplatePath);
        window.OnPlay = () =>
        {
            // Play leads on to the puzzle only when nothing else waits. With two windows still
            // queued it opens nothing here, and they keep their turn.
            if (_windowOpenCallHandler.QueueSize == 0)
            {
                OpenPuzzleConfirmWindow();
            }
        };
        window.Show(eventMaster);
        return window;
    }
}
