/*
 * Fills the start window in two steps around the loading of a stage. The presenter calls Disable
 * when it is created, then hands Init to the stage loader as its callback, so the start button and
 * goals stay hidden until a setting arrives. Init fills in texts, goals and difficulty images, and
 * in the MyRoom scene may lead on to a support item lesson. That lesson lays an overlay over the
 * window until the player clicks the item, and its active state is what the presenter asks before
 * it obeys the back button.
 */
namespace Brindlecourt;

/// <summary>The display of the start window.</summary>
public sealed class PuzzleStartConfirmationView : WindowView
{
    [FromTemplate] private Button _startButton = null!;
    [FromTemplate] private Label _startButtonText = null!;
    [FromTemplate] private Button _exitButton = null!;
    [FromTemplate] private Label _stageNameText = null!;

    /// <summary>Marks a stage that is played again.</summary>
    [FromTemplate] private SceneObject _extraStageUI = null!;
    [FromTemplate] private PuzzleGoalProgressUISet _goalUISet = null!;
    [FromTemplate] private PuzzleSupportItemUIView _supportItemUiView = null!;
    [FromTemplate] private SceneObject _activeContinuousClearBonusRoot = null!;
    [FromTemplate] private PuzzleDifficultyLevelImage _dialogImage = null!;
    [FromTemplate] private PuzzleDifficultyLevelImage _headerImage = null!;
    [FromTemplate] private SceneObject _tutorialParent = null!;
    [FromTemplate] private PuzzleTutorialFocus _tutorialUnmask = null!;
    [FromTemplate] private PuzzleTutorialMessage _tutorialMessage = null!;

    public Button StartButton => _startButton;

    /// <summary>Takes the buttons of the towers and the order.</summary>
    public SceneObject ActiveContinuousClearBonusRoot => _activeContinuousClearBonusRoot;

    public Button ExitButton => _exitButton;

    public PuzzleSupportItemUIView SupportItemUiView => _supportItemUiView;

    /// <summary>
    /// Read from the overlay itself, so there is no separate flag to keep in step; while it is true
    /// the presenter ignores back.
    /// </summary>
    public bool IsTutorialShown => _tutorialParent.IsActiveItself;

    public PuzzleSupportItemTypes GetSelectedSupportItemType() => _supportItemUiView.GetSelectedSupportItemType();

    /// <summary>Until the stage is known.</summary>
    public void Disable()
    {
        _stageNameText.Text = "";
        SetReady(false);
    }

    public void Init(PuzzleStageSetting stageSetting)
    {
        var isInPuzzle = SceneNavigator.CurrentSceneName == SceneName.Puzzle;
        SetReady(true);
        // Has to follow SetReady, which switches this mark off whatever its argument. An extra
        // stage shows it only outside the puzzle scene, so not on another try.
        _extraStageUI.SetActive(PuzzleStageSettingUtility.IsExtraStage() && !isInPuzzle);
        stageSetting.GoalSetting.Init(stageSetting);
        _goalUISet.Init(stageSetting.GoalSetting);
        _stageNameText.Text = UserDataAccessorManager.PuzzleDataAccessor.GetCurrentStageName(stageSetting);
        _startButtonText.Text = StringMasterData.Get(isInPuzzle ? "UI_RETRAY" : "UI_PLAY");
        _dialogImage.UpdateSprite(stageSetting.DifficultyType);
        _headerImage.UpdateSprite(stageSetting.DifficultyType);
        if (SceneNavigator.CurrentSceneName == SceneName.MyRoom)
        {
            ShowTutorialIfNeeded();
        }
    }

    private void ShowTutorialIfNeeded()
    {
        var puzzleData = UserDataAccessorManager.PuzzleDataAccessor;
        foreach (var type in Enum.GetValues<PuzzleSupportItemTypes>())
        {
            // The stage number must match exactly: a player already past that stage gets no
            // lesson, even if it never occurred.
            if (puzzleData.CurrentStageNo == PuzzleTutorialUtility.GetUsableSupportItemStageNo(type) && !puzzleData.IsOccurredTutorial(type))
            {
                ShowTutorial(type);
            }
        }
    }

    /// <summary>The player gets the item for nothing, and has to take it along.</summary>
    private void ShowTutorial(PuzzleSupportItemTypes supportItemType)
    {
        var items = UserDataAccessorManager.ItemPossessionNumDataAccessor;
        // Tops the stock up to one: with 0 held the gift is 1 - 0 = 1, with 2 held the block is
        // skipped.
        if (items.GetSupportItemNum(supportItemType) is < 1 and var num)
        {
            Gift.Grant(GiftReason.Lesson, RewardItem.Find(supportItemType)!.Key, 1 - num);
            _supportItemUiView.UpdateUI();
        }

        var ui = _supportItemUiView.GetUI(supportItemType);
        _tutorialParent.SetActive(true);
        _tutorialMessage.SetMessage(PuzzleTutorialUtility.GetSupportItemTutorialMessage(supportItemType));
        _tutorialUnmask.Show(ui.Object.Area!, () => OnClickSupportItem(ui));
    }

    private void OnClickSupportItem(PuzzleSupportItemUI ui)
    {
        // The overlay's click is passed on to the item, as if it had been clicked directly, before
        // the overlay goes.
        ui.OnClick();
        _tutorialParent.SetActive(false);
        _supportItemUiView.FixPressingUI();
    }

    private void SetReady(bool isReady)
    {
        _startButton.Object.SetActive(isReady);
        _goalUISet.Object.SetActive(isReady);
        // Off in both states; only Init, which knows the stage, turns it on afterwards.
        _extraStageUI.SetActive(false);
    }
}
