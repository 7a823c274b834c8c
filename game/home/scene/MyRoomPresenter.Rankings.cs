/*
 * Runs the ranking event and the extra ranking on the home screen. The Register methods tie each
 * button to its accessor and do nothing for a player who is not logged in. The Enqueue methods
 * clear an event whose reward has been received, read the state again and queue at most one
 * window. When a ranking window closes and its event is over, the same Enqueue method runs once
 * more and the queue is set going, so the next event can follow without leaving home.
 */
using R3;

namespace Brindlecourt;

// The ranking event and the extra ranking: their buttons, and the windows that join them and pay them.
public sealed partial class MyRoomPresenter
{
    private static RankingEventDataAccessor Ranking => UserDataAccessorManager.RankingEventDataAccessor;

    private static ExtraRankingDataAccessor ExtraRanking => UserDataAccessorManager.ExtraRankingDataAccessor;

    private void RegisterRankingEvent()
    {
        if (!Profile.IsLoggedIn)
        {
            return;
        }

        _disposables.Add(Ranking.RankObservable.Subscribe(_view.RankingEventButton.UpdateRankOrder));
        _disposables.Add(Ranking.RankGoalTypeObservable.Subscribe(_view.RankingEventButton.UpdateGoalType));
        // Starting and joining both change what the button shows, so either one redraws it from
        // the current event and the current joined state.
        _disposables.Add(Ranking.IsEventStartedObservable.Merge(Ranking.IsRankingJoinedObservable)
            .Subscribe(_ => _view.UpdateRankingEventButton(Ranking.CurrentEventMaster, Ranking.IsJoinedRanking)));
        _view.RankingEventButton.OnClicked = Validated(() => OpenCurrentRankingWindow());

        // The game may have been closed in the celebration of the last clear.
        PuzzleEventScores.SendScore();
    }

    private void RegisterExtraRankingEvent()
    {
        if (!Profile.IsLoggedIn)
        {
            return;
        }

        _disposables.Add(ExtraRanking.RankObservable.Subscribe(_view.ExtraRankingButton.UpdateRankOrder));
        _disposables.Add(ExtraRanking.IsEventStartedObservable.Subscribe(_ => _view.UpdateExtraRankingButton(ExtraRanking.CurrentEventMaster)));
        // The event is read at the click, not at registration. If it has ended by then it is null,
        // and OpenExtraRankingWindow opens nothing.
        _view.ExtraRankingButton.OnClicked = Validated(() => OpenExtraRankingWindow(ExtraRanking.CurrentEventMaster));
    }

    private void EnqueueRankingEventRelatedWindows()
    {
        var now = ServerTime.UnixTimeNow;
        if (!Profile.IsEnableToJoinRanking)
        {
            return;
        }

        // The state is read again after the reset. Without the reset, a reward already received
        // would fall under the last case of the switch and count as news.
        if (Ranking.GetCurrentRankingEventState(now) == RankingEventDataAccessor.State.RankingRewardReceived)
        {
            Ranking.Reset();
        }

        // An event not yet started is news if it can be started now, and asking starts it. Before
        // the initial goal, only a higher score counts: 120 then 150 queues a window, 150 then 150
        // does not. Unlocked or joined events stay quiet, and the remaining states open a window.
        var hasNews = Ranking.GetCurrentRankingEventState(now) switch
        {
            RankingEventDataAccessor.State.NotStarted => Ranking.StartNewEventIfNeeded(now, Profile.CurrentLanguage),
            RankingEventDataAccessor.State.InitialGoalNotCleared => Ranking.PreviousScore < Ranking.CurrentScore,
            RankingEventDataAccessor.State.UnLocked or RankingEventDataAccessor.State.RankingJoined => false,
            _ => true,
        };
        if (hasNews)
        {
            Enqueue(OpenCurrentRankingWindow);
        }
    }

    private void EnqueueExtraRankingRelatedWindows()
    {
        var now = ServerTime.UnixTimeNow;
        if (!Profile.IsEnableToJoinRanking)
        {
            return;
        }

        // As with the ranking event, a paid event is cleared first, so that the switch below can
        // find the next one in the same pass.
        if (ExtraRanking.GetCurrentRankingEventState(now) == ExtraRankingDataAccessor.State.RankingRewardReceived)
        {
            ExtraRanking.Reset();
        }

        switch (ExtraRanking.GetCurrentRankingEventState(now))
        {
            case ExtraRankingDataAccessor.State.RankingFinished:
                // The event is read when the entry runs, so one that has gone by then gives null
                // and the queue moves on.
                Enqueue(() => OpenExtraRankingWindow(ExtraRanking.CurrentEventMaster));
                break;
            // Starts only from an extra stage with a number above 0 and with an event running now.
            // That event is captured here and handed to the start window.
            case ExtraRankingDataAccessor.State.NotStarted when PuzzleStageSettingUtility.IsExtraStage() && PuzzleData.ExtraStageNo > 0
                && MasterDataAccessor.ExtraRankingMasterData.GetCurrentEvent(now) is { } eventMaster:
                Enqueue(() => OpenExtraRankingStartWindow(eventMaster));
                break;
        }
    }

    private StackableCanvas? OpenCurrentRankingWindow()
    {
        // Forgets an event that has ended since its entry was queued, or its button drawn.
        Ranking.GetCurrentRankingEventState(ServerTime.UnixTimeNow);
        // A joined player sees the ranking, one who has only started sees the initial goal. With
        // neither there is no window, and a queued entry lets the next one run.
        return Ranking.IsJoinedRanking ? OpenRankingEventWindow() : Ranking.IsEventStarted ? OpenRankingEventInitialGoalWindow() : null;
    }

    private RankingEventInitialGoalWindow OpenRankingEventInitialGoalWindow()
    {
        var window = PushCanvasTemplate<RankingEventInitialGoalWindow>(RankingEventInitialGoalWindow.TemplatePath);
        window.OnPuzzleStarted = OpenPuzzleConfirmWindow;
        // Joining can happen while the goal window is open, so it is checked only after that
        // window has closed. Without a joined ranking nothing follows.
        window.OnAfterCloseAnimation += OpenRankingEventStartWindowIfJoined;
        window.Show();
        return window;
    }

    private void OpenRankingEventStartWindowIfJoined()
    {
        if (Ranking is { IsJoinedRanking: true, CurrentEventMaster: { } eventMaster })
        {
            // The score modification starts before the start window is shown, using the same event
            // as the window.
            RankingEventScoreModifier.StartModifyRankingScore(ServerTime.UnixTimeNow, eventMaster);
            var window = HideUiFor(PushCanvasTemplate<RankingEventStartWindow>(RankingEventStartWindow.TemplatePath));
            window.OnOpenRanking = () => OpenRankingEventWindow();
            window.Show(eventMaster);
        }
    }

    private RankingEventWindow OpenRankingEventWindow()
    {
        var window = HideUiFor(PushCanvasTemplate<RankingEventWindow>(RankingEventWindow.TemplatePath));
        window.OnAfterCloseAnimation += () =>
        {
            // Closing an event that is still running changes nothing. Once it is over, the queue
            // is filled again, and since Enqueue never starts it, Dequeue must be called to open
            // the window.
            if (!Ranking.IsEventStarted)
            {
                EnqueueRankingEventRelatedWindows();
                _windowOpenCallHandler.Dequeue();
            }
        };
        window.Show(Ranking.CurrentEventKey, Ranking.GroupId);
        return window;
    }

    private ExtraRankingEventStartWindow OpenExtraRankingStartWindow(ExtraRankingMasterInfo eventMaster)
    {
        var window = HideUiFor(PushCanvasTemplate<ExtraRankingEventStartWindow>(ExtraRankingEventStartWindow.TemplatePath));
        window.OnOpenRanking = () =>
        {
            // Drops the handlers that wait for this window to close, so that they do not run while
            // the ranking window opened next is in front.
            window.OnAfterCloseAnimation = null;
            OpenExtraRankingWindow(eventMaster);
        };
        window.Show(eventMaster);
        return window;
    }

    private ExtraRankingEventWindow? OpenExtraRankingWindow(ExtraRankingMasterInfo? eventMaster)
    {
        if (eventMaster is null)
        {
            return null;
        }

        var window = HideUiFor(PushCanvasTemplate<ExtraRankingEventWindow>(ExtraRankingEventWindow.TemplatePath));
        window.OnAfterCloseAnimation += () =>
        {
            // Same as for the ranking event: only a finished event looks for a successor, and
            // Dequeue opens it if one was queued.
            if (!ExtraRanking.IsEventStarted)
            {
                EnqueueExtraRankingRelatedWindows();
                _windowOpenCallHandler.Dequeue();
            }
        };
        window.Show(eventMaster);
        return window;
    }
}
