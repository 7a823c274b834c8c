/*
 * Keeps the season's button, windows and raised life limit in step with the season data.
 * RegisterSeasonEvent connects the button and listens to the gold ticket, whose changes set the
 * maximum of lives and the profile icon. EnqueueSeasonEventWindowIfNeeded decides which windows
 * wait in the home queue, and the Open methods run later, from the queue or from a tap. Because
 * time passes in between, each Open method asks again whether the season runs and returns null if
 * it does not.
 */
using R3;

namespace Brindlecourt;

// The season: its button, its windows, and the lives that its gold ticket brings.
public sealed partial class MyRoomPresenter
{
    private static UserSeasonEventDataAccessor Season => UserDataAccessorManager.SeasonEventDataAccessor;

    private static void UpdateMaxLife(bool isGoldTicketActive)
    {
        if (isGoldTicketActive)
        {
            Stamina.ChangeMaxPuzzleLife(MasterDataAccessor.ConstMasterData.GetConstInt("season_event_max_life", 0));
        }
        else
        {
            Stamina.ResetMaxPuzzleLife();
        }
    }

    private static void OnGoldTicketStatusChanged(bool isGoldTicketActive)
    {
        UpdateMaxLife(isGoldTicketActive);
        // The flag keeps the icon request from being repeated while the ticket stays active.
        if (isGoldTicketActive && !Season.IsGoldFrameTold)
        {
            GlobalApiRequest.SendUpdateProfileIcon();
        }

        // Without a login the flag stays false, so the next report of an active ticket sends the
        // request again. An inactive ticket clears it, which lets the next ticket be told anew.
        Season.IsGoldFrameTold = isGoldTicketActive && Profile.IsLoggedIn;
    }

    private void RegisterSeasonEvent()
    {
        _disposables.Add(Season.GoldTicketStatus.Subscribe(OnGoldTicketStatusChanged));
        // Set before the check for the unlocked event, so it holds for players who have not
        // reached the season too.
        _view.SeasonEventButton.OnAutoHidden = static () => Season.FinishEventIfNeeded(ServerTime.UnixTimeNow);
        if (!Season.IsEventUnlocked())
        {
            return;
        }

        _view.SeasonEventButton.OnClicked = Validated(OnSeasonEventButtonPushed);
        RefreshSeasonEventButton();
        // Must follow the refresh, which decides whether the button is shown and hides the score.
        // A previous score of 120 and a current one of 150 play an animation of 30.
        if (_view.SeasonEventButton.IsActive && Season.PreviousScore < Season.CurrentScore)
        {
            _view.SeasonEventButton.PlayScoreAnimation(Season.CurrentScore - Season.PreviousScore);
        }
    }

    private void RefreshSeasonEventButton()
    {
        var (now, button) = (ServerTime.UnixTimeNow, _view.SeasonEventButton);
        // One reading of the clock serves both calls, so a season that ends now is closed first
        // and then not found as started.
        Season.FinishEventIfNeeded(now);
        if (!Season.IsStarted(now, out var season))
        {
            button.Hide();
            return;
        }

        var levels = MasterDataAccessor.SeasonEventRewardMasterData;
        button.Show(season.FinishedAt);
        // When there is no next level to aim at, the button shows the current one.
        button.UpdateLevel(
            levels.FindNextLevel(Season.CurrentScore, season.RewardGroupId) ?? levels.FindCurrentLevel(Season.CurrentScore, season.RewardGroupId));
        button.UpdateBadge(Season.HasReceivableReward());
        button.HideScore();
    }

    private void EnqueueSeasonEventWindowIfNeeded()
    {
        var now = ServerTime.UnixTimeNow;
        if (!Season.IsEventUnlocked())
        {
            return;
        }

        // A running season is news after a level-up or when a bonus treasure can be received;
        // otherwise the news is that one starts right here.
        var hasNews = Season.IsStarted(now, out var season)
            ? Season.HasLevelUpOccurred(season) || Season.CanReceiveBonusTreasure(season)
            : Season.StartEventIfNeeded(now);
        // Asked a second time because the call above may just have started the season. With the
        // tutorial unfinished, both introductions go in ahead of the main window, which then opens
        // even without other news.
        if (Season.IsStarted(now, out _) && !Season.IsTutorialFinished)
        {
            Enqueue(OpenSeasonEventIntroductionWindow);
            Enqueue(OpenSeasonEventPointIntroductionWindow);
            hasNews = true;
        }

        if (hasNews)
        {
            Enqueue(OpenSeasonEventWindow);
        }
    }

    private void OnSeasonEventButtonPushed()
    {
        // No window means that the season has ended since the button was drawn, so the refresh
        // takes the button away. Otherwise the refresh comes when the window closes.
        if (OpenSeasonEventWindow() is null)
        {
            RefreshSeasonEventButton();
        }
    }

    private SeasonEventIntroductionWindow? OpenSeasonEventIntroductionWindow()
    {
        if (!Season.IsStarted(ServerTime.UnixTimeNow, out var season))
        {
            return null;
        }

        var window = PushCanvasTemplate<SeasonEventIntroductionWindow>(SeasonEventIntroductionWindow.TemplatePath);
        // The tutorial counts as finished only after this window has closed; if the game is left
        // earlier, the introductions come again.
        window.OnAfterCloseAnimation += Season.FinishTutorial;
        window.Show(season);
        return window;
    }

    private SeasonEventPointIntroductionWindow? OpenSeasonEventPointIntroductionWindow()
    {
        if (!Season.IsStarted(ServerTime.UnixTimeNow, out var season))
        {
            return null;
        }

        var window = PushCanvasTemplate<SeasonEventPointIntroductionWindow>(SeasonEventPointIntroductionWindow.TemplatePath);
        window.Show(season);
        return window;
    }

    private SeasonEventWindow? OpenSeasonEventWindow()
    {
        if (!Season.IsStarted(ServerTime.UnixTimeNow, out var season))
        {
            return null;
        }

        var window = PushCanvasTemplate<SeasonEventWindow>(SeasonEventWindow.TemplatePath);
        window.OnAfterCloseAnimation += RefreshSeasonEventButton;
        window.Show(season);
        return window;
    }
}
