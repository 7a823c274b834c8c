/*
 * Leads from the balloon's start window into the puzzle scene, for a first try as well as for a
 * retry inside that scene. Show fills the view with its start button hidden and asks for the
 * stage; OnStageLoaded then either makes the view ready or reports the failure. OnStartButton
 * checks event and lives again, stores the player's choices where the puzzle scene finds them, and
 * changes the scene.
 */
namespace Brindlecourt;

/// <summary>The way from the balloon's start window into the stage.</summary>
public sealed partial class BalloonEventPuzzleStartPresenter : WindowPresenter
{
    [FromTemplate] private BalloonEventPuzzleStartView _view = null!;

    private BalloonEventMasterInfo _eventMaster = null!;
    /// <summary>
    /// Counted from 0, like the stage id that LoadEventStage takes.
    /// </summary>
    private int _eventStage;
    /// <summary>
    /// Null until a stage has loaded. The start button stays hidden that long, which is what
    /// OnStartButton relies on when it passes this on as non-null.
    /// </summary>
    private PuzzleStageSetting? _stageSetting;

    /// <summary>Whether this is another try, in the place of the last one.</summary>
    private static bool IsInPuzzle => SceneNavigator.CurrentSceneName == SceneName.Puzzle;

    public void Show(BalloonEventMasterInfo eventMaster, int currentStage, int rewardReceivedMaxStage)
    {
        (_eventMaster, _eventStage) = (eventMaster, currentStage);
        // Has to come before the load, whose callback may make the view ready within the same
        // call.
        _view.Disable();
        _view.UpdateStageName(BalloonEventPuzzleModeHandler.FormatStageName(eventMaster, currentStage + 1));
        _view.EventProgress.UpdateProgress(
            eventMaster, MasterDataAccessor.BalloonEventRewardMasterData.FindRewardGroup(eventMaster.EventId), currentStage, rewardReceivedMaxStage);
        _view.EventProgress.OnClickReward = reward => PushCanvas(RewardContentConfirmDialog.Create(reward.ItemIds, reward.ItemCounts));
        _view.OnStartClicked = OnStartButton;
        _view.OnExitClicked = OnExitButton;
        _view.OnSupportItemShortage = OpenSupportItemPurchaseWindow;
        // Comes last because a stage that is already on disk or in the cache is delivered before
        // this call returns, when the handlers must be in place.
        LoadEventStage(eventMaster, currentStage, OnStageLoaded);
    }

    public override void OnBack() => OnExitButton();

    private static void GoHome() => SceneNavigator.Instance.Change(SceneName.MyRoom);

    /// <summary>
    /// A download can end after the window has left its stack. A failure is then passed over, as
    /// there is nothing to put the dialog on.
    /// </summary>
    private void OnStageLoaded(PuzzleStageSetting? stageSetting)
    {
        _stageSetting = stageSetting;
        if (stageSetting != null)
        {
            _view.Init(stageSetting, IsInPuzzle);
        }
        else if (CanvasStack != null)
        {
            OpenDialogOkWithKey("UI_BALLOON_EVENT_STAGE_DL_ERROR", OnExitButton);
        }
    }

    private void OnStartButton()
    {
        var balloon = UserDataAccessorManager.BalloonEventDataAccessor;
        // Checked at the press, since the event may have ended or the lives changed while the
        // window was open.
        if (!balloon.IsStarted)
        {
            OpenDialogOkWithKey("BALLOON_EVENT_DIALOG_FINISHED", GoHome);
            return;
        }

        if (!balloon.CanPlayPuzzle)
        {
            OpenDialogOkWithKey("UI_BALLOON_EVENT_LIFE_SHORTAGE_TITLE", "UI_BALLOON_EVENT_LIFE_SHORTAGE_BODY", OnExitButton);
            return;
        }

        // Selection, stage data and play mode must be set before the scene changes.
        PuzzlePresenter.SupportItemType = _view.SelectedSupportItemType;
        PuzzleStageSettingUtility.SetEventStageData(_stageSetting!);
        UserDataAccessorManager.PuzzleDataAccessor.StartBalloonEventPuzzle();
        if (!IsInPuzzle)
        {
            CloudServicesManager.AddLog($"Play BalloonEvent({_eventMaster.EventId}) Stage: {_eventStage}");
        }

        SceneNavigator.Instance.Change(SceneName.Puzzle);
    }

    private void OpenSupportItemPurchaseWindow(PuzzleSupportItemTypes supportItemType)
    {
        var window = PushCanvasTemplate<SingleItemPurchaseWindow>(SingleItemPurchaseWindow.TemplatePath);
        // Refreshes the support items after the purchase window closes, so that a new purchase
        // shows.
        window.OnClosed += _view.UpdateSupportItems;
        window.Show(supportItemType);
    }

    /// <summary>
    /// On a retry the stage behind the window is over, so leaving means going to MyRoom. Elsewhere
    /// it is enough to remove the window.
    /// </summary>
    private void OnExitButton() => (IsInPuzzle ? (Action)GoHome : RemoveFromStack)();
}
