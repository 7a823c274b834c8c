using R3;

namespace Brindlecourt;

/// <summary>The Five-Feather Prize of those who have cleared every stage: it greets with its announcement, and after its end with the final list.</summary>
public sealed class ExtraRankingEvent : RankingEventBase
{
    private static ExtraRankingDataAccessor Ranking => UserDataAccessorManager.ExtraRankingDataAccessor;

    public override void Register(HomePresenter home)
    {
        if (!Profile.IsLoggedIn)
        {
            return;
        }

        // The final list is behind it.
        var button = home.GetButton<ExtraRankingButton>();
        button.AutoHideAtFinished = false;
        home.Subscriptions.Add(Ranking.RankObservable.Subscribe(button.UpdateRankOrder));
        home.Subscriptions.Add(Ranking.IsEventStartedObservable.Subscribe(_ => button.ShowUntil(Ranking.CurrentEventMaster?.FinishedAt)));
        button.OnClicked = home.Validated(() => OpenExtraRankingWindow(home, Ranking.CurrentEventMaster));
        SendScore();
    }

    public override void EnqueueWindows(HomePresenter home)
    {
        var now = ServerTime.UnixTimeNow;
        if (!Profile.IsEnableToJoinRanking)
        {
            return;
        }

        if (Ranking.GetCurrentRankingEventState(now) == ExtraRankingDataAccessor.State.RankingRewardReceived)
        {
            Ranking.Reset();
        }

        switch (Ranking.GetCurrentRankingEventState(now))
        {
            case ExtraRankingDataAccessor.State.RankingFinished:
                home.Enqueue(() => OpenExtraRankingWindow(home, Ranking.CurrentEventMaster));
                break;
            case ExtraRankingDataAccessor.State.NotStarted
                when PuzzleStageSettingUtility.IsExtraStage() && UserDataAccessorManager.PuzzleDataAccessor.ExtraStageNo > 0
                && MasterDataAccessor.ExtraRankingMasterData.GetCurrentEvent(now) is { } eventMaster:
                home.Enqueue(() => OpenExtraRankingStartWindow(home, eventMaster));
                break;
        }
    }

    public override void CountClear(int startedAt, IEventProgressScoreCalculator play, EventProgressData progress)
    {
        if (CanCompete)
        {
            Ranking.AddScore(play.ExtraRankingScore);
        }
    }

    public override void SendScore()
    {
        if (CanCompete && Ranking.CurrentEventMaster is { } eventMaster)
        {
            SendIfNew(Api.ApiType.UpdateExtraRanking, eventMaster.EventId, Ranking.CurrentScore, new ApiSchema.UpdateExtraRankingScore.Request
            {
                event_id = eventMaster.EventId,
                user_id = Profile.UserId,
                score = Ranking.CurrentScore,
                profile_icon = Profile.CurrentProfileIconId,
                gold_frame_finished_at = UserDataAccessorManager.SeasonEventDataAccessor.GoldTicketFinishedAt(ServerTime.UnixTimeNow),
            });
        }
    }

    public ExtraRankingEventStartWindow OpenExtraRankingStartWindow(HomePresenter home, ExtraRankingMasterInfo eventMaster)
    {
        var window = home.HideUiFor(home.PushCanvasTemplate<ExtraRankingEventStartWindow>(ExtraRankingEventStartWindow.TemplatePath));
        window.OnOpenRanking = () =>
        {
            window.OnAfterCloseAnimation = null;
            OpenExtraRankingWindow(home, eventMaster);
        };
        window.Show(eventMaster);
        return window;
    }

    public ExtraRankingEventWindow? OpenExtraRankingWindow(HomePresenter home, ExtraRankingMasterInfo? eventMaster)
    {
        if (eventMaster is null)
        {
            return null;
        }

        var window = home.HideUiFor(home.PushCanvasTemplate<ExtraRankingEventWindow>(ExtraRankingEventWindow.TemplatePath));
        window.OnAfterCloseAnimation += () =>
        {
            // It has paid, and the next prize may have begun.
            if (!Ranking.IsEventStarted)
            {
                EnqueueWindows(home);
                home.OpenQueue();
            }
        };
        window.Show(eventMaster);
        return window;
    }
}
