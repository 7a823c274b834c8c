using System.Diagnostics.CodeAnalysis;
using R3;

namespace Brindlecourt;

/// <summary>
/// The stages of the house, one after the other, and those that are played again when all are cleared. What the stage is, is
/// settled before it begins: a clear moves the player on while the celebration still goes on.
/// </summary>
public sealed class NormalPuzzlePlayModeHandler(PuzzlePresenter puzzlePresenter) : IPuzzleModeHandler
{
    private readonly PuzzleDataAccessor _puzzleData = UserDataAccessorManager.PuzzleDataAccessor;
    private readonly int _stageNo = UserDataAccessorManager.PuzzleDataAccessor.CurrentStageNo;
    private readonly string _stageNoText = UserDataAccessorManager.PuzzleDataAccessor.CurrentStageNoText;
    private readonly bool _isExtraStage = PuzzleStageSettingUtility.IsExtraStage();

    private CompositeDisposable? _disposables;
    private int _triedNum;
    private int? _seasonEventScore;

    /// <summary>The events of the moment in which the stage began count, also when they end meanwhile.</summary>
    private int Now => _puzzleData.PuzzlePlayStartTime;

    public void Dispose()
    {
        _disposables?.Dispose();
        _disposables = null;
    }

    public string GetStageNo() => _stageNoText;

    public string GetStageName(PuzzleStageSetting stageSetting) => _puzzleData.GetCurrentStageName(stageSetting);

    public int GetStageTriedNum() => _triedNum;

    public bool CanOpenSupportItemChance(PuzzleSupportItemTypes current, out PuzzleSupportItemTypes excluded)
    {
        var types = EnumUtility.GetAllInList<PuzzleSupportItemTypes>();
        excluded = types.Where(PuzzlePresenter.IsInfiniteSupportItemEnabled).Aggregate(current, static (all, type) => all | type);
        var profile = UserDataAccessorManager.ProfileDataAccessor;
        return excluded != types.Aggregate(static (all, type) => all | type)
            && UserDataAccessorManager.VideoRewardDataAccessor.CanOpenSupportItemChance(
                profile.UserId, _stageNo, profile.LastPurchasedUnixTime, _triedNum - 1);
    }

    public bool CanApplyContinuousClearBonus() => IsContinuousClearEventEnabled(out _);

    public bool CanApplyStarAsClearReward() => !_isExtraStage;

    public bool CanApplyCoinAsClearReward() => true;

    public bool CanAddCoinToBankAsClearReward() => true;

    public bool CanShowRewardAdAtContinue(int continueCount) =>
        continueCount == 0
        && UserDataAccessorManager.VideoRewardDataAccessor.ViewHistoryAtPuzzleRetry.CanOpenReward(ServerTime.UnixTimeNow, _stageNo)
        && UserDataAccessorManager.ProfileDataAccessor.ElapsedSecFromLastPurchase
            >= MasterDataAccessor.ConstMasterData.GetConstInt("video_reward_hide_sec_at_puzzle_retry_for_paid_user", 0);

    public bool IsRankingEventEnabled([NotNullWhen(true)] out RankingEventMasterInfo? rankingEvent)
    {
        rankingEvent = UserDataAccessorManager.RankingEventDataAccessor.CurrentEventMaster;
        return rankingEvent != null;
    }

    public bool IsExtraRankingEventEnabled([NotNullWhen(true)] out ExtraRankingMasterInfo? extraRanking)
    {
        var accessor = UserDataAccessorManager.ExtraRankingDataAccessor;
        extraRanking = _isExtraStage && accessor.IsEventStarted ? accessor.CurrentEventMaster : null;
        return extraRanking != null;
    }

    public bool IsContinuousClearEventEnabled(out IReadOnlyList<ContinuousClearEventMasterInfo> events)
    {
        events = UserDataAccessorManager.ContinuousClearEventDataAccessor.GetStartedEvents(Now);
        return events.Count > 0;
    }

    public bool IsSeasonEventEnabled(out int score)
    {
        score = _seasonEventScore ?? 0;
        return _seasonEventScore != null;
    }

    public void OnStart()
    {
        _puzzleData.IncreaseTriedNum();
        _triedNum = _puzzleData.TriedNum;
    }

    public void OnStageLoaded(PuzzleStage stage)
    {
        var difficulty = stage.Setting.DifficultyType;
        _seasonEventScore = CalcSeasonEventScore(difficulty);
        if (IsSeasonEventEnabled(out var score))
        {
            PuzzleHeaderAndFooterController.Instance.ShowSeasonEventPoint(score, (int)difficulty, _triedNum);
        }
        else
        {
            PuzzleHeaderAndFooterController.Instance.HideSeasonEventPoint();
        }
    }

    public void OnGiveUp()
    {
        UserDataAccessorManager.ContinuousClearEventDataAccessor.ResetClearCount();
        PuzzleTutorialPresenter.IncreaseContinuousFailureCount();

        var stamina = UserDataAccessorManager.StaminaDataAccessor;
        if (!stamina.IsGivingUpFree && stamina.ConsumePuzzleLife(1))
        {
            AnalyticsManager.Instance.SendUseResourceEvent("HEART", 1, AnalyticsManager.RESOURCE_EVENT_TIMING_PUZZLE_GIVE_UP);
        }

        if (stamina.CanPlayPuzzle())
        {
            // The player sees the life go.
            PuzzleHeaderAndFooterController.Instance.ShowResource(shouldShowStar: false);
            puzzlePresenter.PushCanvasTemplate<PuzzleStartConfirmationWindow>(PuzzleStartConfirmationWindow.TemplatePath);
        }
        else
        {
            _puzzleData.IsPuzzleLifeShortageToContinue = true;
            SceneNavigator.Instance.Change(SceneName.MyRoom);
        }
    }

    public void OnRetire(bool moved, PuzzleStage stage, Action onRetire, Action onCancel)
    {
        if (!moved)
        {
            _puzzleData.ResetPlayingFlag();
            _puzzleData.DecreaseTriedNum();
            SceneNavigator.Instance.Change(SceneName.MyRoom);
            return;
        }

        puzzlePresenter.OpenRetireDialog(stage, PuzzlePlayMode.Mode.NormalPuzzle, onRetire, onCancel);
    }

    public void OnFinishStarMoving(int starCount) =>
        Gift.Grant(GiftReason.StageCleared, "STAR", starCount, () => _puzzleData.IncreaseCurrentStageNo(1));

    public void OnFinishCoinMoving(int coinCount) => Gift.Grant(GiftReason.StageCleared, "COIN", coinCount);

    public void OnFinishAllRewardAnimation()
    {
        if (_isExtraStage)
        {
            _puzzleData.ClearExtraStage();
        }
    }

    public void SendPuzzleFinishAnalyticsEvent(PuzzleStage stage, PuzzleAnalyticsInfo.FinishedType finishedType)
    {
        AnalyticsManager.Instance.SendFinishedPuzzleEvent(stage.Score, finishedType);
        if (finishedType == PuzzleAnalyticsInfo.FinishedType.Success)
        {
            EventTracker.Instance?.SendPuzzleClearEvent(_stageNo);
        }
    }

    public void SendPuzzleFailAnalyticsEvent(PuzzleStage stage, bool isContinue) =>
        AnalyticsManager.Instance.SendFailedPuzzleEvent(stage.Score, isContinue);

    public bool AddContinueConfirmContainer(PuzzleGiveUpConfirmItemContainer container, Label title, Label message, PuzzleScore score) =>
        HomeAttractions.LiveEvents.Any(live => live.AddLoss(container, title, message, Now, score));

    public void AddCosts(PuzzleGiveUpConfirmItemContainer container, PuzzleScore score)
    {
        if (!UserDataAccessorManager.StaminaDataAccessor.IsGivingUpFree)
        {
            container.AddLife(CommonSpriteProvider.Instance.GetRewardSprite("HEART"));
        }

        foreach (var live in HomeAttractions.LiveEvents)
        {
            live.AddLoss(container, title: null, message: null, Now, score);
        }
    }

    public void UpdateResourceHeader(PuzzleResourceHeader header)
    {
        header.BalloonEventLife.Object.SetActive(false);
        _disposables ??= [header.FollowCurrencies(), header.Life.Follow(UserDataAccessorManager.StaminaDataAccessor)];
    }

    public bool CanApplyQuotaEventScore() => UserDataAccessorManager.QuotaEventDataAccessor.IsRunning(Now, out _);

    private int? CalcSeasonEventScore(PuzzleDifficultyType difficulty)
    {
        var accessor = UserDataAccessorManager.SeasonEventDataAccessor;
        return accessor.IsStarted(Now, out var season) && (!accessor.IsCleared(season) || accessor.IsGoldTicketActivated)
            ? MasterDataAccessor.SeasonEventClearPointMasterData.FindPoint(season.PointGroupId, difficulty, _triedNum)
            : null;
    }
}
