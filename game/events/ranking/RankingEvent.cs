/*
 * Connects the ranking event to the home screen and to puzzle play. Register ties the home button
 * to the stored event data, and EnqueueWindows decides whether a window should greet the player;
 * both lead to OpenCurrentRankingWindow, which chooses the window from the stored state.
 * CountClear adds to the stored total, and SendScore uploads it once the player has joined a
 * group. The progress itself lives in RankingEventDataAccessor, which the windows opened here read
 * and change too.
 */
using R3;

namespace Brindlecourt;

/// <summary>The Little Pottle Fair: it greets with its goal, and after its end with the final list.</summary>
public sealed class RankingEvent : RankingEventBase
{
    private static RankingEventDataAccessor Ranking => UserDataAccessorManager.RankingEventDataAccessor;

    public override void Register(HomePresenter home)
    {
        if (!Profile.IsLoggedIn)
        {
            return;
        }

        var button = home.GetButton<RankingEventButton>();
        home.Subscriptions.Add(Ranking.RankObservable.Subscribe(button.UpdateRankOrder));
        home.Subscriptions.Add(Ranking.RankGoalTypeObservable.Subscribe(button.UpdateGoalType));
        // Either a new event key or a new group id can change the end time and whether the button
        // hides, so both streams lead to one refresh. The bool is ignored, as the refresh reads
        // the state afresh.
        home.Subscriptions.Add(Ranking.IsEventStartedObservable.Merge(Ranking.IsRankingJoinedObservable)
            .Subscribe(_ => UpdateRankingEventButton(button)));
        button.OnClicked = home.Validated(() => OpenCurrentRankingWindow(home));

        // The game may have been closed in the celebration of the last clear.
        SendScore();
    }

    public override void EnqueueWindows(HomePresenter home)
    {
        var now = ServerTime.UnixTimeNow;
        if (!Profile.IsEnableToJoinRanking)
        {
            return;
        }

        // An event whose ranking reward was received is forgotten first; the state is then read
        // again below, so the next event can start in the same pass.
        if (Ranking.GetCurrentRankingEventState(now) == RankingEventDataAccessor.State.RankingRewardReceived)
        {
            Ranking.Reset();
        }

        // NotStarted is news only if an event runs now, and that arm also stores it. Below the
        // goal, only a score that has grown since the last showing counts: 30 to 45 opens the
        // window, 45 to 45 does not. A joined, running event stays quiet, while a goal not yet
        // followed by a join, or a finished ranking, opens the window each time.
        var hasNews = Ranking.GetCurrentRankingEventState(now) switch
        {
            RankingEventDataAccessor.State.NotStarted => Ranking.StartNewEventIfNeeded(now, Profile.CurrentLanguage),
            RankingEventDataAccessor.State.InitialGoalNotCleared => Ranking.PreviousScore < Ranking.CurrentScore,
            RankingEventDataAccessor.State.UnLocked or RankingEventDataAccessor.State.RankingJoined => false,
            _ => true,
        };
        if (hasNews)
        {
            home.Enqueue(() => OpenCurrentRankingWindow(home));
        }
    }

    public override void CountClear(int startedAt, IEventProgressScoreCalculator play, EventProgressData progress)
    {
        if (CanCompete)
        {
            // No event is asked for here: points gathered without one do not carry over, since
            // StartNewEvent sets the score to 0.
            Ranking.AddScore(play.RankingEventScore);
        }
    }

    public override void SendScore()
    {
        // Before the join nothing is uploaded, for the join request carries the score itself.
        if (CanCompete && Ranking is { IsJoinedRanking: true, CurrentEventMaster: { } eventMaster })
        {
            SendIfNew(Api.ApiType.UpdateEventRanking, eventMaster.EventId, Ranking.CurrentScore, new ApiSchema.UpdateEventRankingScore.Request
            {
                event_id = eventMaster.EventId,
                user_id = Profile.UserId,
                score = Ranking.CurrentScore,
            });
        }
    }

    public override bool AddLoss(PuzzleGiveUpConfirmItemContainer container, Label? title, Label? message, int startedAt, PuzzleScore score)
    {
        // Leaves when no event is stored or the play is worth 0 points or less; otherwise the
        // pattern also names the points, so a result of 12 goes on as rankingScore 12.
        if (Ranking.CurrentEventMaster is not { } eventMaster || score.CalcEventScore(eventMaster.GoalType) is not (> 0 and var rankingScore))
        {
            return false;
        }

        container.AddRankingEventItem(eventMaster, rankingScore);
        title?.Text = StringMasterData.Get(eventMaster.TitleKey ?? "");
        message?.Text = StringMasterData.Get("UI_PUZZLE_RETIRE_RANKING_EVENT_BODY");
        return true;
    }

    public RankingEventInitialGoalWindow OpenRankingEventInitialGoalWindow(HomePresenter home)
    {
        var window = home.PushCanvasTemplate<RankingEventInitialGoalWindow>(RankingEventInitialGoalWindow.TemplatePath);
        window.OnPuzzleStarted = home.OpenPuzzleConfirmWindow;
        // Attached before Show, which closes the window at once if no event is stored. It runs
        // after every close, but the start window opens only for a player who has joined.
        window.OnAfterCloseAnimation += () => OpenRankingEventStartWindow(home);
        window.Show();
        return window;
    }

    public void OpenRankingEventStartWindow(HomePresenter home)
    {
        if (Ranking is { IsJoinedRanking: true, CurrentEventMaster: { } eventMaster })
        {
            RankingEventScoreModifier.StartModifyRankingScore(ServerTime.UnixTimeNow, eventMaster);
            var window = home.HideUiFor(home.PushCanvasTemplate<RankingEventStartWindow>(RankingEventStartWindow.TemplatePath));
            window.OnOpenRanking = () => OpenRankingEventWindow(home);
            window.Show(eventMaster);
        }
    }

    public RankingEventWindow OpenRankingEventWindow(HomePresenter home)
    {
        var window = home.HideUiFor(home.PushCanvasTemplate<RankingEventWindow>(RankingEventWindow.TemplatePath));
        // While the event runs, closing the list does nothing more. After the end the presenter
        // has reset the stored event by now, so EnqueueWindows can start the next one and queue
        // its window.
        window.OnAfterCloseAnimation += () =>
        {
            // It has paid, and the next fair may have begun.
            if (!Ranking.IsEventStarted)
            {
                EnqueueWindows(home);
                home.OpenQueue();
            }
        };
        window.Show(Ranking.CurrentEventKey, Ranking.GroupId);
        return window;
    }

    private static void UpdateRankingEventButton(RankingEventButton button)
    {
        // For a player who has joined, it outlasts the event: the final list is behind it.
        button.AutoHideAtFinished = !Ranking.IsJoinedRanking;
        button.ShowUntil(Ranking.CurrentEventMaster?.FinishedAt);
    }

    private StackableCanvas? OpenCurrentRankingWindow(HomePresenter home)
    {
        // Forgets an event that has ended since its entry was queued, or its button drawn.
        Ranking.GetCurrentRankingEventState(ServerTime.UnixTimeNow);
        // The order matters: a joined player also has a started event, so the list must be tried
        // before the goal window. Without an event nothing opens and the result is null.
        return Ranking.IsJoinedRanking ? OpenRankingEventWindow(home)
            : Ranking.IsEventStarted ? OpenRankingEventInitialGoalWindow(home)
            : null;
    }
}
