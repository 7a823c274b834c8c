/*
 * Answers the puzzle scene's questions about rules, rewards and costs for a balloon event stage,
 * and carries each outcome over to the event's saved data. OnStart counts a try; after that a
 * stage ends through OnGiveUp, OnRetire or, when it is cleared, the reward callbacks, which grant
 * the coins and record the success. Most state lives in the shared Balloon accessor, while the
 * stage number and starting life count are fixed at construction. UpdateResourceHeader starts a
 * timer subscription that lasts until Dispose.
 */
using System.Diagnostics.CodeAnalysis;
using R3;

namespace Brindlecourt;

/// <summary>A stage of the balloon: it costs the event's own lives, pays coins, and counts for nothing else.</summary>
/// <param name="eventLife">At the start of the stage, which is what the analytics want to know.</param>
public sealed class BalloonEventPuzzleModeHandler(PuzzlePresenter puzzlePresenter, BalloonEventMasterInfo eventMaster, int eventLife)
    : IPuzzleModeHandler
{
    /// <summary>
    /// Balloon.CurrentStage counts from 0, so 4 becomes 5 here. It is read once, so the name and
    /// the analytics keep the number of the stage being played even if the saved one moves on.
    /// </summary>
    private readonly int _currentStage = Balloon.CurrentStage + 1;

    /// <summary>
    /// Null while the header is not being followed, which is how UpdateResourceHeader knows whether
    /// to subscribe.
    /// </summary>
    private CompositeDisposable? _disposables;

    private static UserBalloonEventDataAccessor Balloon => UserDataAccessorManager.BalloonEventDataAccessor;

    /// <summary>Without it the balloon falls back to the lawn.</summary>
    private static bool IsLastLife => Balloon.CalcCurrentLife(ServerTime.UnixTimeNow) == 1;

    /// <param name="stageNo">Counted from 1.</param>
    public static string FormatStageName(BalloonEventMasterInfo eventMaster, int stageNo) =>
        $"{StringMasterData.Get(eventMaster.TitleKey ?? "")}{stageNo}/{eventMaster.StageCount}";

    public void Dispose()
    {
        _disposables?.Dispose();
        // Back to null, so that a later UpdateResourceHeader subscribes again.
        _disposables = null;
    }

    public string GetStageNo() => $"{_currentStage}";

    public string GetStageName(PuzzleStageSetting stageSetting) => FormatStageName(eventMaster, _currentStage);

    public int GetStageTriedNum() => Balloon.TriedNum;

    public bool CanOpenSupportItemChance(PuzzleSupportItemTypes current, out PuzzleSupportItemTypes excluded)
    {
        excluded = default;
        return false;
    }

    public bool CanApplyContinuousClearBonus() => false;

    public bool CanApplyStarAsClearReward() => false;

    public bool CanApplyCoinAsClearReward() => true;

    /// <summary>
    /// No coins go to the bank; OnFinishCoinMoving grants them to the player directly.
    /// </summary>
    public bool CanAddCoinToBankAsClearReward() => false;

    public bool CanShowRewardAdAtContinue(int continueCount) => false;

    public bool CanApplyQuotaEventScore() => false;

    public bool IsRankingEventEnabled([NotNullWhen(true)] out RankingEventMasterInfo? rankingEvent)
    {
        rankingEvent = null;
        return false;
    }

    public bool IsExtraRankingEventEnabled([NotNullWhen(true)] out ExtraRankingMasterInfo? extraRanking)
    {
        extraRanking = null;
        return false;
    }

    public bool IsContinuousClearEventEnabled(out IReadOnlyList<ContinuousClearEventMasterInfo> events)
    {
        // An empty list instead of null, so a caller may loop over it without looking at the
        // result.
        events = [];
        return false;
    }

    public bool IsSeasonEventEnabled(out int score)
    {
        score = 0;
        return false;
    }

    public void OnStart() => Balloon.IncreaseTriedNum();

    public void OnStageLoaded(PuzzleStage stage) => PuzzleHeaderAndFooterController.Instance.HideSeasonEventPoint();

    public void OnGiveUp()
    {
        // Both are read before FailPuzzle, so the retry window gets the event and stage just
        // played, whatever the failure changes. CanPlayPuzzle is asked afterwards, because the
        // lost life has to count.
        var (runningEvent, stage) = (Balloon.CurrentEventMaster, Balloon.CurrentStage);
        Balloon.FailPuzzle();
        if (runningEvent != null && Balloon.CanPlayPuzzle)
        {
            // The player sees the life go.
            PuzzleHeaderAndFooterController.Instance.ShowResource(shouldShowStar: false);
            // The stage is passed on counted from 0; the start window adds 1 for display.
            puzzlePresenter.PushCanvasTemplate<BalloonEventPuzzleStartWindow>(BalloonEventPuzzleStartWindow.TemplatePath)
                .Show(runningEvent, stage, Balloon.MaxRewardReceivedStage);
        }
        else
        {
            SceneNavigator.Instance.Change(SceneName.MyRoom);
        }
    }

    /// <summary>
    /// Once a move has been made, the dialog decides and gets both callbacks. Before the first move
    /// the player leaves at once, without a question, and neither callback is called.
    /// </summary>
    public void OnRetire(bool moved, PuzzleStage stage, Action onRetire, Action onCancel)
    {
        if (moved)
        {
            puzzlePresenter.OpenRetireDialog(stage, PuzzlePlayMode.Mode.BalloonEvent, onRetire, onCancel);
            return;
        }

        // With the marker cleared, the stage is not settled later as an unfinished one. The try
        // that OnStart counted is taken back too, so opening a stage and leaving it untouched does
        // not raise TriedNum.
        UserDataAccessorManager.PuzzleDataAccessor.ResetPlayingFlag();
        Balloon.DecreaseTriedNum();
        Balloon.RetirePuzzle();
        SceneNavigator.Instance.Change(SceneName.MyRoom);
    }

    /// <summary>
    /// Nothing to grant, as CanApplyStarAsClearReward rules out stars.
    /// </summary>
    public void OnFinishStarMoving(int starCount)
    {
    }

    public void OnFinishCoinMoving(int coinCount) => Gift.Grant(GiftReason.StageCleared, "COIN", coinCount);

    public void OnFinishAllRewardAnimation() => Balloon.SuccessPuzzle();

    /// <summary>
    /// Sends eventLife as it was given at construction, so lives lost since then do not alter the
    /// report.
    /// </summary>
    public void SendPuzzleFinishAnalyticsEvent(PuzzleStage stage, PuzzleAnalyticsInfo.FinishedType finishedType) =>
        AnalyticsManager.Instance.SendBalloonEventPuzzleEvent(stage.Score, eventMaster.EventId, _currentStage, eventLife, finishedType);

    public void SendPuzzleFailAnalyticsEvent(PuzzleStage stage, bool isContinue)
    {
    }

    /// <summary>
    /// When more than the last life is at stake this returns false and leaves container and labels
    /// untouched, and PuzzleUITamblin.ShowPopUpIfNeeded then opens no pop-up.
    /// </summary>
    public bool AddContinueConfirmContainer(PuzzleGiveUpConfirmItemContainer container, Label title, Label message, PuzzleScore score)
    {
        if (!IsLastLife)
        {
            return false;
        }

        container.AddBalloonEventItem();
        title.Text = StringMasterData.Get(eventMaster.TitleKey ?? "");
        message.Text = StringMasterData.Get("UI_PUZZLE_RETIRE_CONFIRM_BALLOON_EVENT");
        return true;
    }

    /// <summary>
    /// Unlike AddContinueConfirmContainer this adds an entry in either case: the balloon itself on
    /// the last life, otherwise one event life.
    /// </summary>
    public void AddCosts(PuzzleGiveUpConfirmItemContainer container, PuzzleScore score)
    {
        if (IsLastLife)
        {
            container.AddBalloonEventItem();
        }
        else
        {
            container.AddLife(CommonSpriteProvider.Instance.GetBalloonEventLife());
        }
    }

    public void UpdateResourceHeader(PuzzleResourceHeader header)
    {
        header.Life.Object.SetActive(false);
        header.Star.Object.SetActive(false);
        header.BalloonEventLife.Object.SetActive(true);
        // Repeated calls set the visibility again but subscribe only once; a second subscription
        // would update the bar twice per tick.
        if (_disposables == null)
        {
            // The prepended value fills the bar immediately instead of at the first tick.
            var timer = RefreshTimer.Ticks.Prepend(Unit.Default);
            _disposables = [header.FollowCurrencies(), timer.Subscribe(_ => ShowLives(header.BalloonEventLife))];
        }
    }

    private void ShowLives(BalloonEventLifeBar bar)
    {
        // One reading of the clock serves both calculations, so the count and the countdown belong
        // to the same moment.
        var now = ServerTime.UnixTimeNow;
        bar.UpdateCount(Balloon.CalcCurrentLife(now), eventMaster.Life, Balloon.CalcLifeRemainSecondToRecover(now));
    }
}
