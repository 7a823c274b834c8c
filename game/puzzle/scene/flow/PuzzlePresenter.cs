using System.Collections;

namespace Brindlecourt;

/// <summary>
/// The scene in which a stage is played. It asks the way of playing what differs between the modes, ties the parts of the scene to
/// the board, and knows whether the player may act.
/// </summary>
public sealed partial class PuzzlePresenter : ScenePresenter
{
    private const string CONTINUE_WINDOW_PATH = "Prefab/Puzzle/UI/PuzzleContinueWindow";

    [FromTemplate] private SceneObject _stageParent = null!;
    [FromTemplate] private Label _stageNoText = null!;

    /// <summary>Lies over the bars around the board while nothing may be touched.</summary>
    [FromTemplate] private SceneObject _baseUIRayCastBlocker = null!;
    [FromTemplate] private PuzzleSlotRayCaster _slotRayCaster = null!;
    [FromTemplate] private PuzzleActionCountPresenter _actionCountPresenter = null!;
    [FromTemplate] private PuzzleGoalPresenter _goalPresenter = null!;
    [FromTemplate] private PuzzleSubItemPresenter _subItemPresenter = null!;
    [FromTemplate] private PuzzleConfigPresenter _configPresenter = null!;
    [FromTemplate] private PuzzleTutorialPresenter _tutorialPresenter = null!;
    [FromTemplate] private PuzzleStartProducer _startProducer = null!;
    [FromTemplate] private PuzzlePieceShuffler _shuffler = null!;
    [FromTemplate] private PuzzleFinishObserver _finishObserver = null!;
    [FromTemplate] private PuzzleOnlooker _onlooker = null!;
    [FromTemplate] private PuzzleBackdrop _backdrop = null!;

    private readonly PuzzleOperability _operability = new();
    private PuzzleStage? _stage;
    private PuzzleHintViewer _hintViewer = null!;

    /// <summary>How the stage stands.</summary>
    public enum State
    {
        Playing,
        Cleared,
        Failed,
    }

    public static State CurrentState { get => ThisRun.CurrentState; private set => ThisRun.CurrentState = value; }

    /// <summary>The player has left the stage for good.</summary>
    public static bool IsGiveUp { get => ThisRun.IsGiveUp; private set => ThisRun.IsGiveUp = value; }

    /// <summary>What the player has chosen to take along. The start window sets it before the scene begins.</summary>
    public static PuzzleSupportItemTypes SupportItemType { get => ThisRun.SupportItemType; set => ThisRun.SupportItemType = value; }

    /// <summary>Who may touch what, and when.</summary>
    public PuzzleOperability Operability => _operability;

    public PuzzleActionCountPresenter ActionCountPresenter => _actionCountPresenter;

    public PuzzleGoalPresenter GoalPresenter => _goalPresenter;

    /// <summary>How often the player has gone on with this stage after it was lost.</summary>
    public int ContinueCount { get; private set; }

    private static IPuzzleModeHandler Handler => PuzzleModeHandlerLocator.Handler!;

    private static UserBalloonEventDataAccessor Balloon => UserDataAccessorManager.BalloonEventDataAccessor;

    private static RunValues ThisRun => RunState.Of<RunValues>();

    /// <summary>Whether the player can take the item along for nothing just now.</summary>
    public static bool IsInfiniteSupportItemEnabled(PuzzleSupportItemTypes supportItemType) =>
        UserDataAccessorManager.ItemPossessionNumDataAccessor.IsInfiniteSupportItemEnabled(supportItemType)
        && UserDataAccessorManager.PuzzleDataAccessor.CurrentStageNo
            >= PuzzleTutorialUtility.GetUsableSupportItemStageNo(supportItemType);

    /// <summary>Asks whether a stage is to be given up, and tells what that costs in this mode.</summary>
    public void OpenRetireDialog(PuzzleStage stage, PuzzlePlayMode.Mode mode, Action onRetire, Action onCancel)
    {
        PuzzleUITamblin.Instance.ShowWhenContinue();
        var dialog = PushCanvasTemplate<PuzzleRetireDialog>("Prefab/Puzzle/UI/PuzzleRetireDialog");
        dialog.Init(_goalPresenter, stage, mode);
        dialog.OnOk = onRetire;
        dialog.OnCancel = onCancel;
    }

    public override void OnBackKeyPushed()
    {
        if (!_operability.CanOperate || _tutorialPresenter.IsOpened)
        {
            return;
        }

        if (_subItemPresenter.IsSelected)
        {
            _subItemPresenter.CancelSelection();
        }
        else if (_actionCountPresenter.IsMoved)
        {
            Retire();
        }
        else
        {
            _configPresenter.OnBack();
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _hintViewer = Object.AddComponent<PuzzleHintViewer>();
        _operability.Changed += ChangeOperable;
        _operability.Begin(PuzzleInterlude.Start);
    }

    protected override IEnumerator StartScene()
    {
        IsGiveUp = false;
        PuzzleModeHandlerLocator.Register(CreateModeHandler());
        SetState(State.Playing);
        Handler.OnStart();

        // A program that is killed in the middle of a stage pays for it at its next start what giving up would have cost.
        var puzzleData = UserDataAccessorManager.PuzzleDataAccessor;
        var stamina = UserDataAccessorManager.StaminaDataAccessor;
        puzzleData.UpdatePenaltyFlag(stamina.CalcPuzzlePenaltyLifeBaseTime(stamina.IsGivingUpFree ? 0 : 1));
        puzzleData.PuzzlePlayStartTime = ServerTime.UnixTimeNow;

        PuzzleStageSetting? setting = null;
        PuzzleStageSettingUtility.LoadCurrentStageSetting(loaded => setting = loaded);
        while (setting == null)
        {
            yield return null;
        }

        try
        {
            CreateStage(setting);
            Handler.OnStageLoaded(_stage!);
        }
        catch
        {
            // The stage never began, so it is no try and costs nothing.
            puzzleData.ResetPlayingFlag();
            (Handler is BalloonEventPuzzleModeHandler ? (Action)Balloon.DecreaseTriedNum : puzzleData.DecreaseTriedNum)();

            // Half a board would fail in every frame.
            _stageParent.SetActive(false);
            throw;
        }

        yield return null;
        SceneNavigator.Instance.BeginFadeInIfNeeded(() => _startProducer.Begin(FinishStartProduction));
    }

    protected override void OnDestroyed()
    {
        PuzzleModeHandlerLocator.UnRegister();
        CurrentState = State.Playing;
    }

    /// <summary>To end the program in the middle of a stage is to give it up.</summary>
    protected override void OnQuit()
    {
        _finishObserver.PayIfCleared();
        var puzzleData = UserDataAccessorManager.PuzzleDataAccessor;
        if (puzzleData.IsPlayingPuzzle && _stage != null && !IsLeavingFree)
        {
            UserDataAccessorManager.ConsumeLifeAndResetClearCountOnApplicationQuit(applicationQuitting: true);
        }
        else
        {
            puzzleData.ResetPlayingFlag();
        }
    }

    private IPuzzleModeHandler CreateModeHandler() =>
        UserDataAccessorManager.PuzzleDataAccessor.CurrentPuzzleMode == PuzzlePlayMode.Mode.BalloonEvent
        && Balloon.CurrentEventMasterWithoutTimeValidation is { } eventMaster
            ? new BalloonEventPuzzleModeHandler(this, eventMaster, Balloon.CalcCurrentLife(ServerTime.UnixTimeNow))
            : new NormalPuzzlePlayModeHandler(this);

    private void SetState(State state)
    {
        CurrentState = state;
        _operability.SetState(state);
    }

    private void ChangeOperable(bool canOperate)
    {
        if (canOperate)
        {
            _hintViewer.StartWork();
        }
        else
        {
            _hintViewer.StopWork();
            _stage?.SlotSelectionProcessor.CancelSelect();
        }

        _slotRayCaster.IsEnabled = canOperate;
        _baseUIRayCastBlocker.SetActive(!canOperate);
    }

    private void SetInterlude(PuzzleInterlude interlude, bool isUnderWay)
    {
        if (isUnderWay)
        {
            _operability.Begin(interlude);
        }
        else
        {
            _operability.End(interlude);
        }
    }

    private sealed class RunValues
    {
        public State CurrentState { get; set; }

        public bool IsGiveUp { get; set; }

        public PuzzleSupportItemTypes SupportItemType { get; set; }
    }
}
