/*
 * Ties the balloon event's saved state to the home screen. Register settles an ended event and
 * wires the button, EnqueueWindows starts a new event and queues its announcement, and
 * OpenWindowAfterPuzzle leads back to the map after a balloon stage. The state lives in the
 * accessor, not here, so the windows and the button ask it again whenever they open or are
 * pressed.
 */
namespace Brindlecourt;

/// <summary>Rollo's Balloon: it begins at home, and after each of its stages the way home leads to its map.</summary>
public sealed class BalloonEvent : LiveEvent
{
    private static UserBalloonEventDataAccessor Balloon => UserDataAccessorManager.BalloonEventDataAccessor;

    public override void Register(HomePresenter home)
    {
        // Comes before the button is updated, so that the button shows the state this call leaves
        // behind.
        Balloon.FinishEventIfNeeded();
        home.GetButton<BalloonEventButton>().OnClicked = home.Validated(() => OnBalloonEventButtonPushed(home));
        UpdateBalloonEventButton(home);
    }

    public override void EnqueueWindows(HomePresenter home)
    {
        if (UserDataAccessorManager.PuzzleDataAccessor.IsCleared(
                MasterDataAccessor.ConstMasterData.GetConstInt("balloon_event_open_condition_stage", 0))
            && !Balloon.IsStarted
            && MasterDataAccessor.BalloonEventMasterData.InfoList.FindCurrent(ServerTime.UnixTimeNow) is { } eventMaster)
        {
            // Starts at once, not when the window opens: the queued window needs
            // CurrentEventMaster, and IsStarted keeps a later pass from starting it again.
            Balloon.StartEvent(eventMaster);
            home.Enqueue(() => OpenBalloonEventStartWindow(home));
            UpdateBalloonEventButton(home);
        }
    }

    public override bool OpenWindowAfterPuzzle(HomePresenter home)
    {
        // False leaves the way home to others, either because no balloon stage was played or
        // because the event can't be opened any more.
        if (Balloon.PreviousPuzzleResult == UserBalloonEventDataAccessor.PuzzleResult.NotPlayed || !Balloon.CanOpenCurrentEvent)
        {
            return false;
        }

        OpenBalloonEventWindow(home);
        return true;
    }

    public static StackableCanvas? OpenBalloonEventStartWindow(HomePresenter home)
    {
        if (Balloon.CurrentEventMaster is not { } eventMaster)
        {
            return null;
        }

        home.HideUi();
        var window = home.PushCanvasTemplate<BalloonEventStartWindow>(BalloonEventStartWindow.TemplatePath);
        // Pressing play drops the windows still waiting in the queue, so that they don't follow
        // the map.
        window.OnPlay = home.ClearQueue;
        // Runs however the window was closed, so the map opens even without a press on play. If
        // the event ended meanwhile, the hidden interface has to be brought back here.
        window.OnAfterCloseAnimation = () =>
        {
            if (Balloon.CanOpenCurrentEvent)
            {
                OpenBalloonEventWindow(home);
            }
            else
            {
                home.ShowUi();
            }
        };
        window.Show(eventMaster, enableCloseByTouchOutside: false);
        return window;
    }

    public static void OpenBalloonEventWindow(HomePresenter home)
    {
        var window = home.HideUiFor(home.PushCanvasTemplate<BalloonEventWindow>(BalloonEventWindow.TemplatePath));
        // Added with +=, so that a handler already set on the window stays in place.
        window.OnAfterCloseAnimation += () => UpdateBalloonEventButton(home);
        window.Show();
    }

    private static void UpdateBalloonEventButton(HomePresenter home) =>
        home.GetButton<BalloonEventButton>().ShowUntil(Balloon.CanOpenCurrentEvent ? Balloon.CurrentEventMaster?.FinishedAt : null);

    private static void OnBalloonEventButtonPushed(HomePresenter home)
    {
        // The event may have ended since the button was drawn; then the press only refreshes the
        // button.
        if (Balloon.CanOpenCurrentEvent)
        {
            OpenBalloonEventWindow(home);
        }
        else
        {
            UpdateBalloonEventButton(home);
        }
    }
}
