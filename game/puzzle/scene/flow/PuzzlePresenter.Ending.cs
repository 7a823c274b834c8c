namespace Brindlecourt;

/// <summary>How a stage ends, and how a lost one goes on.</summary>
public sealed partial class PuzzlePresenter
{
    private PuzzleContinueWindow? _continueWindow;

    /// <summary>Nobody pays for a tray that was never begun, or on which nothing can be moved any more.</summary>
    private bool IsLeavingFree => !_actionCountPresenter.IsMoved || _shuffler.IsStuck;

    /// <summary>The player wants to leave.</summary>
    public void Retire()
    {
        _operability.Begin(PuzzleInterlude.Retire);
        Handler.OnRetire(!IsLeavingFree, _stage!, ConfirmRetire, CancelRetire);
    }

    private void TellThatNothingMoves()
    {
        _operability.Begin(PuzzleInterlude.Shuffle);
        OpenDialogOkWithKey("UI_PUZZLE_STUCK_MESSAGE", () => _operability.End(PuzzleInterlude.Shuffle));
    }

    private void ConfirmRetire()
    {
        if (CurrentState == State.Cleared)
        {
            // What was still falling has met the goals while the player was asked. The celebration follows.
            PuzzleUITamblin.Instance.Hide();
            _operability.End(PuzzleInterlude.Retire);
        }
        else
        {
            GiveUp();
        }
    }

    private void CancelRetire()
    {
        Handler.SendPuzzleFinishAnalyticsEvent(_stage!, PuzzleAnalyticsInfo.FinishedType.Interruption);
        _operability.End(PuzzleInterlude.Retire);
    }

    /// <summary>Nothing on the board decides anything any more.</summary>
    private void GiveUp()
    {
        IsGiveUp = true;
        _finishObserver.GiveUp();
        SaveFileCache.SaveTogether(static () =>
        {
            UserDataAccessorManager.PuzzleDataAccessor.ResetPlayingFlag();
            Handler.OnGiveUp();
        });
    }

    private void PlayFailureProduction()
    {
        _operability.Begin(PuzzleInterlude.Continue);
        HideSubItemANdConfigIfNeeded();
        var bgmManager = BGMManager.Instance;
        bgmManager.FadeOut(AudioSetting.Entity.PuzzleFailureBGMFadeOutDuration, shouldFinish: false, bgmManager.Pause);
        var existTimeLimitPiece = _stage!.SlotSet.GetValidTimeLimitPieceSlotList().Count > 0;
        _continueWindow = PushCanvasTemplate<PuzzleContinueWindow>(CONTINUE_WINDOW_PATH);
        _continueWindow.Init(_stage, ContinueCount, ContinueAfterFailure, GiveUpAfterFailure, _goalPresenter, existTimeLimitPiece);
    }

    /// <summary>A board that was slow to settle can still meet the goals while the player is asked. Nobody pays for that.</summary>
    private void WithdrawContinueWindow()
    {
        if (!IsGiveUp && _continueWindow is { IsAlive: true })
        {
            _continueWindow.Presenter.Withdraw();
            _operability.End(PuzzleInterlude.Continue);
        }
    }

    private void ContinueAfterFailure()
    {
        Handler.SendPuzzleFailAnalyticsEvent(_stage!, isContinue: true);
        Continue();
    }

    private void GiveUpAfterFailure()
    {
        Handler.SendPuzzleFailAnalyticsEvent(_stage!, isContinue: false);
        Handler.SendPuzzleFinishAnalyticsEvent(_stage!, PuzzleAnalyticsInfo.FinishedType.Failure);
        GiveUp();
    }

    private void Continue()
    {
        SetState(State.Playing);
        var continueCount = ContinueCount++;
        MatchingPuzzlePieceChanger.SetBenefitsPieces(_stage!, PuzzleBalanceValue.GetContinueBenefitsPieceList(continueCount));
        _stage!.TurnEndProcessorPlayer.TimeLimitPieceSet.IncrementTimeLimit(PuzzleBalanceValue.CONTINUE_INCREASE_TIME_LIMIT_PIECE_COUNT);

        // As long as there is no move, one would cost nothing.
        _actionCountPresenter.IncrementLimit(
            PuzzleBalanceValue.GetContinueIncreaseActionCount(continueCount), () => _operability.End(PuzzleInterlude.Continue));
    }
}
