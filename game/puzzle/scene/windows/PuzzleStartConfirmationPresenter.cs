namespace Brindlecourt;

/// <summary>The way from the start window into the stage.</summary>
public sealed class PuzzleStartConfirmationPresenter : WindowPresenter
{
    // Before another try the butler stands at the left, in a wide window beside the screen.
    private const float EventButtonsXInPuzzle = 190f;

    [FromTemplate] private PuzzleStartConfirmationView _view = null!;

    /// <summary>Whether this is another try, in the place of the last one.</summary>
    private static bool IsInPuzzle => SceneNavigator.CurrentSceneName == SceneName.Puzzle;

    /// <summary>Into the stage that waits. The player's very first one begins without this window.</summary>
    public static void EnterStage(PuzzleSupportItemTypes supportItems)
    {
        var puzzleData = UserDataAccessorManager.PuzzleDataAccessor;
        UserDataAccessorManager.StaminaDataAccessor.StoreIsInfiniteModeOnPuzzleStart();
        PuzzlePresenter.SupportItemType = supportItems;
        if (!IsInPuzzle)
        {
            CloudServicesManager.AddLog(PuzzleStageSettingUtility.IsExtraStage()
                ? $"Play Extra Stage: {puzzleData.ExtraStageNo}"
                : $"Play Stage: {puzzleData.CurrentStageNo}");
            puzzleData.StartNormalPuzzle();
        }

        SceneNavigator.Instance.Change(SceneName.Puzzle);
    }

    public override void OnBack()
    {
        if (!_view.IsTutorialShown)
        {
            OnExitButton();
        }
    }

    protected override void OnCreate()
    {
        _view.StartButton.AddSafeClickEvent(() => EnterStage(_view.GetSelectedSupportItemType()));
        _view.ExitButton.AddSafeClickEvent(OnExitButton);
        _view.Disable();
    }

    protected override void OnStart()
    {
        _view.SupportItemUiView.OnClickedItemShort += OpenSupportItemPurchaseWindow;
        CreateEventButtons();
        PuzzleStageSettingUtility.LoadCurrentStageSetting(_view.Init);
    }

    /// <summary>The events that a clear would count for, each with the way to its window.</summary>
    private void CreateEventButtons()
    {
        if (IsInPuzzle && !Screen.IsWide)
        {
            _view.ActiveContinuousClearBonusRoot.SetLocalPositionX(EventButtonsXInPuzzle);
        }

        foreach (var live in HomeAttractions.LiveEvents)
        {
            live.CreateEventButton(this, _view.ActiveContinuousClearBonusRoot);
        }
    }

    private void OpenSupportItemPurchaseWindow(PuzzleSupportItemTypes supportItemType)
    {
        var window = PushCanvasTemplate<SingleItemPurchaseWindow>(SingleItemPurchaseWindow.TemplatePath);
        window.OnClosed += _view.SupportItemUiView.UpdateUI;
        window.Show(supportItemType);
    }

    private void OnExitButton()
    {
        if (IsInPuzzle)
        {
            SceneNavigator.Instance.Change(SceneName.MyRoom);
        }
        else
        {
            RemoveFromStack();
        }
    }
}
