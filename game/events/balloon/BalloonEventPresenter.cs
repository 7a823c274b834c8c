using R3;

namespace Brindlecourt;

/// <summary>Lets the balloon rise or sink to where it belongs, pays what the chain has earned, and leads to the next stage.</summary>
public sealed class BalloonEventPresenter : WindowPresenter
{
    [FromTemplate] private BalloonEventView _view = null!;

    /// <summary>Lies over the window while the balloon moves.</summary>
    [FromTemplate] private SceneObject _blocker = null!;

    private readonly CompositeDisposable _disposable = [];
    private BalloonEventData? _model;
    private bool _isShowingProgress;
    private bool _hasLeftStack;

    private static UserBalloonEventDataAccessor Balloon => UserDataAccessorManager.BalloonEventDataAccessor;

    private BalloonEventMasterInfo EventMaster => _model!.EventMaster;

    protected override void OnDestroyed()
    {
        _disposable.Dispose();
        _model?.Dispose();
    }

    public void Show()
    {
        if (Balloon.CurrentEventMaster is not { } eventMaster)
        {
            RemoveFromStack();
            return;
        }

        _model = new BalloonEventData(eventMaster);
        _disposable.Add(_model.CurrentLife.CombineLatest(_model.RemainSecToRecoverLife, static (life, seconds) => (life, seconds))
            .Subscribe(lives => _view.UpdateLife(lives.life, eventMaster.Life, lives.seconds)));
        _disposable.Add(_model.RemainSecToFinishEvent.Subscribe(UpdateRemainTime));
        _view.OnBack = OnBack;
        _view.OnInfo = OnOpenEventInfo;
        _view.OnPlay = OnOpenStartPuzzle;
        _view.OnLifeClicked = OnOpenLifeRecover;
        _view.OnClickReward = OnOpenReward;
        _view.Initialize(eventMaster, Balloon.PreviousStage, _model);

        _isShowingProgress = true;
        _blocker.SetActive(true);
        _view.PlayProgressAnimationIfNeeded(
            Balloon.CurrentStage, Balloon.PreviousStage, _model.IsPreviousPuzzleFailed, OnProgressAnimationFinished);
        Balloon.SyncPreviousContinuousClearCountToCurrentCount();
    }

    public override void OnBack()
    {
        if (!_isShowingProgress)
        {
            RemoveFromStack();
        }
    }

    public override void OnAfterPoppedFromStack()
    {
        _hasLeftStack = true;
        _disposable.Clear();
    }

    private void OnProgressAnimationFinished()
    {
        _isShowingProgress = false;
        _blocker.SetActive(false);
        ReceiveRewardIfNeeded();
    }

    private void ReceiveRewardIfNeeded()
    {
        if (_hasLeftStack)
        {
            return;
        }

        var reward = MasterDataAccessor.BalloonEventRewardMasterData.FindRewardGroup(EventMaster.EventId)
            .Where(static reward => Balloon.CanReceiveReward(reward.Stage)).MinBy(static reward => reward.Stage);
        if (reward == null)
        {
            CloseIfFinished();
        }
        else if (reward.Stage + 1 == EventMaster.StageCount)
        {
            _blocker.SetActive(true);
            _view.PlayClearAnimation(() => Pay(reward, OpenClearWindow));
        }
        else
        {
            Pay(reward, ReceiveRewardIfNeeded);
        }
    }

    /// <summary>What a closed window has not paid waits for the next opening.</summary>
    private void Pay(BalloonEventRewardMasterInfo reward, Action onClosed)
    {
        if (_hasLeftStack)
        {
            return;
        }

        var receipt = Gift.Grant(GiftReason.Balloon, reward.ItemIds, reward.ItemCounts, () => Balloon.ReceiveReward(reward.Stage));
        PushCanvas(RewardDialog.For(receipt)).OnAfterCloseAnimation += onClosed;
        _view.HideReward(reward.Stage);
    }

    private void OpenClearWindow()
    {
        if (!_hasLeftStack)
        {
            var window = PushCanvasTemplate<BalloonEventClearWindow>(BalloonEventClearWindow.TemplatePath);
            window.Show(EventMaster);
            window.OnAfterCloseAnimation += RemoveFromStack;
        }
    }

    private void OnOpenReward(int stage)
    {
        if (IsTopCanvas() && MasterDataAccessor.BalloonEventRewardMasterData.FindReward(EventMaster.EventId, stage) is { } reward)
        {
            PushCanvas(RewardContentConfirmDialog.Create(reward.ItemIds, reward.ItemCounts));
        }
    }

    private void OnOpenEventInfo()
    {
        if (IsTopCanvas())
        {
            PushCanvasTemplate<BalloonEventStartWindow>(BalloonEventStartWindow.TemplatePath)
                .Show(EventMaster, enableCloseByTouchOutside: true);
        }
    }

    private void OnOpenStartPuzzle()
    {
        if (!Balloon.CanPlayPuzzle)
        {
            OnOpenLifeRecover();
        }
        else if (IsTopCanvas())
        {
            PushCanvasTemplate<BalloonEventPuzzleStartWindow>(BalloonEventPuzzleStartWindow.TemplatePath)
                .Show(EventMaster, _model!.CurrentStage, _model.MaxRewardReceivedStage);
        }
    }

    private void OnOpenLifeRecover()
    {
        if (IsTopCanvas() && _model!.CanRecoverLife)
        {
            PushCanvasTemplate<BalloonEventLifeWindow>(BalloonEventLifeWindow.TemplatePath).Show(EventMaster);
        }
    }

    private void UpdateRemainTime(int remainSec)
    {
        _view.UpdateRemainTime(remainSec);
        if (!_blocker.IsActiveItself)
        {
            CloseIfFinished();
        }
    }

    private void CloseIfFinished()
    {
        if (!Balloon.IsStarted && IsTopCanvas())
        {
            RemoveFromStack();
        }
    }
}
