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

    public Button StartButton => _startButton;

    /// <summary>Takes the buttons of the towers and the order.</summary>
    public SceneObject ActiveContinuousClearBonusRoot => _activeContinuousClearBonusRoot;

    public Button ExitButton => _exitButton;

    public PuzzleSupportItemUIView SupportItemUiView => _supportItemUiView;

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
        _extraStageUI.SetActive(PuzzleStageSettingUtility.IsExtraStage() && !isInPuzzle);
        stageSetting.GoalSetting.Init(stageSetting);
        _goalUISet.Init(stageSetting.GoalSetting);
        _stageNameText.Text = UserDataAccessorManager.PuzzleDataAccessor.GetCurrentStageName(stageSetting);
        _startButtonText.Text = StringMasterData.Get(isInPuzzle ? "UI_RETRAY" : "UI_PLAY");
        _dialogImage.UpdateSprite(stageSetting.DifficultyType);
        _headerImage.UpdateSprite(stageSetting.DifficultyType);
    }

    private void SetReady(bool isReady)
    {
        _startButton.Object.SetActive(isReady);
        _goalUISet.Object.SetActive(isReady);
        _extraStageUI.SetActive(false);
    }
}
