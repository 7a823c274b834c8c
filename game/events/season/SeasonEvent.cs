/*
 * Ties the season to the home screen; its state lives in the shared SeasonEventDataAccessor.
 * Register follows the gold ticket and sets up the button, EnqueueWindows queues what the player
 * should see, and CountClear adds the points of a play. The Open methods ask again whether a
 * season runs and return null if not, since it may have ended after the window was queued or the
 * button drawn.
 */
using R3;

namespace Brindlecourt;

/// <summary>The almanac: a new season greets with an introduction, and later whenever pages or treasures are due.</summary>
public sealed class SeasonEvent : LiveEvent
{
    private static UserSeasonEventDataAccessor Season => UserDataAccessorManager.SeasonEventDataAccessor;

    public override void Register(HomePresenter home)
    {
        // Comes before the unlock test, so that the ticket's effect on the lives is followed even
        // while the event is locked.
        home.Subscriptions.Add(Season.GoldTicketStatus.Subscribe(OnGoldTicketStatusChanged));
        var button = home.GetButton<SeasonEventButton>();
        button.OnAutoHidden = static () => Season.FinishEventIfNeeded(ServerTime.UnixTimeNow);
        if (!Season.IsEventUnlocked())
        {
            return;
        }

        button.OnClicked = home.Validated(() => OnSeasonEventButtonPushed(home));
        // Must come before the animation: the refresh decides whether the button is active, and it
        // hides the score label.
        RefreshSeasonEventButton(home);
        if (button.IsActive && Season.PreviousScore < Season.CurrentScore)
        {
            // With a previous score of 120 and a current one of 150 the button shows +30.
            button.PlayScoreAnimation(Season.CurrentScore - Season.PreviousScore);
        }
    }

    public override void EnqueueWindows(HomePresenter home)
    {
        var now = ServerTime.UnixTimeNow;
        if (!Season.IsEventUnlocked())
        {
            return;
        }

        // With a season running, a level-up or a treasure that can be taken is news; otherwise the
        // answer of StartEventIfNeeded decides.
        var hasNews = Season.IsStarted(now, out var season)
            ? Season.HasLevelUpOccurred(season) || Season.CanReceiveBonusTreasure(season)
            : Season.StartEventIfNeeded(now);
        // Asked a second time because StartEventIfNeeded may just have started a season.
        if (Season.IsStarted(now, out _) && !Season.IsTutorialFinished)
        {
            home.Enqueue(() => OpenSeasonEventIntroductionWindow(home));
            home.Enqueue(() => OpenSeasonEventPointIntroductionWindow(home));
            // The season window follows the two introductions even if there is no other news.
            hasNews = true;
        }

        if (hasNews)
        {
            home.Enqueue(() => OpenSeasonEventWindow(home));
        }
    }

    public override void CountClear(int startedAt, IEventProgressScoreCalculator play, EventProgressData progress) =>
        Season.AddScore(play.SeasonEventScore);

    public static SeasonEventIntroductionWindow? OpenSeasonEventIntroductionWindow(HomePresenter home)
    {
        if (!Season.IsStarted(ServerTime.UnixTimeNow, out var season))
        {
            return null;
        }

        var window = home.PushCanvasTemplate<SeasonEventIntroductionWindow>(SeasonEventIntroductionWindow.TemplatePath);
        // The tutorial counts as finished when this window has closed, not when it opens.
        window.OnAfterCloseAnimation += Season.FinishTutorial;
        window.Show(season);
        return window;
    }

    public static SeasonEventPointIntroductionWindow? OpenSeasonEventPointIntroductionWindow(HomePresenter home)
    {
        if (!Season.IsStarted(ServerTime.UnixTimeNow, out var season))
        {
            return null;
        }

        var window = home.PushCanvasTemplate<SeasonEventPointIntroductionWindow>(SeasonEventPointIntroductionWindow.TemplatePath);
        window.Show(season);
        return window;
    }

    public static SeasonEventWindow? OpenSeasonEventWindow(HomePresenter home)
    {
        if (!Season.IsStarted(ServerTime.UnixTimeNow, out var season))
        {
            return null;
        }

        var window = home.PushCanvasTemplate<SeasonEventWindow>(SeasonEventWindow.TemplatePath);
        // Levels and rewards may have changed under the window, so the button's level and badge
        // are worked out again.
        window.OnAfterCloseAnimation += () => RefreshSeasonEventButton(home);
        window.Show(season);
        return window;
    }

    private static void OnGoldTicketStatusChanged(bool isGoldTicketActive)
    {
        UpdateMaxLife(isGoldTicketActive);
        // The profile icon is sent when the ticket becomes active and IsGoldFrameTold is not yet
        // set.
        if (isGoldTicketActive && !Season.IsGoldFrameTold)
        {
            GlobalApiRequest.SendUpdateProfileIcon();
        }

        // Stays false without a login, so the next active status sends the icon again. An inactive
        // ticket clears it, so that a later ticket is told anew.
        Season.IsGoldFrameTold = isGoldTicketActive && UserDataAccessorManager.ProfileDataAccessor.IsLoggedIn;
    }

    private static void UpdateMaxLife(bool isGoldTicketActive)
    {
        var stamina = UserDataAccessorManager.StaminaDataAccessor;
        if (isGoldTicketActive)
        {
            stamina.ChangeMaxPuzzleLife(MasterDataAccessor.ConstMasterData.GetConstInt("season_event_max_life", 0));
        }
        else
        {
            stamina.ResetMaxPuzzleLife();
        }
    }

    private static void RefreshSeasonEventButton(HomePresenter home)
    {
        var (now, button) = (ServerTime.UnixTimeNow, home.GetButton<SeasonEventButton>());
        // An ended season is finished first, so that the test below sees the state after it.
        Season.FinishEventIfNeeded(now);
        if (!Season.IsStarted(now, out var season))
        {
            button.Hide();
            return;
        }

        var levels = MasterDataAccessor.SeasonEventRewardMasterData;
        button.Show(season.FinishedAt);
        // Past the last level there is no next one, and the current level is shown instead.
        button.UpdateLevel(
            levels.FindNextLevel(Season.CurrentScore, season.RewardGroupId) ?? levels.FindCurrentLevel(Season.CurrentScore, season.RewardGroupId));
        button.UpdateBadge(Season.HasReceivableReward());
        button.HideScore();
    }

    private static void OnSeasonEventButtonPushed(HomePresenter home)
    {
        // Null means that the season ended after the button was drawn; the refresh then hides it.
        if (OpenSeasonEventWindow(home) is null)
        {
            RefreshSeasonEventButton(home);
        }
    }
}
