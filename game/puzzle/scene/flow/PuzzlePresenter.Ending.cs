namespace Brindlecourt;

/// <summary>How a stage ends, and how a lost one goes on.</summary>
public sealed partial class PuzzlePresenter
{
    /// <summary>The player wants to leave.</summary>
    public void Retire()
    {
        _operability.Begin(PuzzleInterlude.Retire);
        Handler.OnRetire(_actionCountPresenter.IsMoved, _stage!, ConfirmRetire, CancelRetire);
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
        PushCanvasTemplate<PuzzleContinueWindow>(CONTINUE_WINDOW_PATH)
            .Init(_stage, ContinueCount, ContinueAfterFailure, GiveUpAfterFailure, _goalPresenter, existTimeLimitPiece);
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
        _actionCountPresenter.IncrementLimit(PuzzleBalanceValue.GetContinueIncreaseActionCount(ContinueCount));
        MatchingPuzzlePieceChanger.SetBenefitsPieces(_stage!, PuzzleBalanceValue.GetContinueBenefitsPieceList(ContinueCount));
        ContinueCount++;
        _operability.End(PuzzleInterlude.Continue);
    }
}
