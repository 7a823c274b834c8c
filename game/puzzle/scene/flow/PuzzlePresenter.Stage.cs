/*
 * Puts the scene together around a new board. StartScene calls CreateStage once the setting is
 * loaded; it creates the board, gives it to the presenters and subscribes them to each other's
 * events. Board events come back as interludes through SetInterlude, and goal or move events go to
 * _finishObserver. If a step throws, StartScene takes the try back and hides the half-built board.
 */
namespace Brindlecourt;

/// <summary>Builds the board and ties the parts of the scene to it.</summary>
public sealed partial class PuzzlePresenter
{
    private void CreateStage(PuzzleStageSetting setting)
    {
        _stageNoText.Text = Handler.GetStageNo();
        RandomMatchingPieceDeterminer.Determine(setting);
        var stage = PuzzleStageCreator.Create(_stageParent, setting);
        stage.Score.BeginAnalytics(new PuzzleAnalyticsInfo(setting, this, Handler.GetStageTriedNum()));
        if (Handler.IsRankingEventEnabled(out var rankingEvent))
        {
            stage.Score.ShowPointsOf(rankingEvent.GoalType);
        }

        _onlooker.Init(stage);
        _backdrop.Show(
            PuzzleBackdrop.PlaceOf(
                UserDataAccessorManager.PuzzleDataAccessor.CurrentPuzzleMode,
                PuzzleStageSettingUtility.StageSettingNameToNo(PuzzleStageSettingUtility.CurrentStageName())),
            setting.DifficultyType);
        PuzzleStageWiring.Connect(stage, _goalPresenter);
        // True begins the TurnEnd interlude and false ends it.
        stage.ChangedTurningProsessState += isTurning => SetInterlude(PuzzleInterlude.TurnEnd, isTurning);
        stage.SlotSelectionProcessor.ChangedSelectingSlot += _ => _configPresenter.HideIfNeeded();

        // In this order: the moves to begin with are no news.
        _actionCountPresenter.Init(setting.GetActionCount(), stage);
        _actionCountPresenter.BecameZero += _finishObserver.FailureIfNeeded;

        // In this order: what lies open closes first, and what the celebration removes is no play any more.
        _goalPresenter.Cleared += HideSubItemANdConfigIfNeeded;
        _goalPresenter.Cleared += _finishObserver.Clear;
        _goalPresenter.Cleared += stage.Score.StopRecord;
        // Does nothing unless a continue window is still open and the player has not given up.
        _goalPresenter.Cleared += WithdrawContinueWindow;
        stage.TurnEndProcessorPlayer.SetFinishObserver(_finishObserver);

        _subItemPresenter.Init(stage, this);
        _subItemPresenter.ChangedSelect += _configPresenter.HideIfNeeded;
        _subItemPresenter.ChangedSelect += _tutorialPresenter.Hide;
        stage.SlotSelectionProcessor.SetSubItemPresenter(_subItemPresenter);
        _configPresenter.Init(Retire);
        _shuffler.SetStage(stage);
        _shuffler.ChangedState += isShuffling => SetInterlude(PuzzleInterlude.Shuffle, isShuffling);
        _shuffler.GotStuck += TellThatNothingMoves;
        _hintViewer.SetStage(stage);
        _hintViewer.OnHintNothing += _shuffler.OnHintNothing;
        _startProducer.Init(setting, Handler.GetStageName(setting));
        // SetState and PlayFailureProduction go in as callbacks: through them the observer changes
        // the state and opens the continue window.
        _finishObserver.Init(stage, _operability, SetState, PlayFailureProduction);
        _tutorialPresenter.Init(stage, _hintViewer, _slotRayCaster, _finishObserver.OneColorEraserGaugePresenter);
        // Set last. While it is null, OnQuit only resets the playing flag and takes no life.
        _stage = stage;
    }

    /// <summary>
    /// Runs when the goals are met and also before the continue window opens.
    /// </summary>
    private void HideSubItemANdConfigIfNeeded()
    {
        _subItemPresenter.HideIfNeeded();
        _configPresenter.HideIfNeeded();
    }
}
