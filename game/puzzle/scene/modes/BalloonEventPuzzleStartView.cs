/*
 * Displays the start window and forwards its clicks to callbacks that the presenter assigns. The
 * presenter calls Disable first and Init once the stage has loaded, which brings up the start
 * button and the goals. Support items are left to the nested view, whose selection is read when
 * the player starts.
 */
namespace Brindlecourt;

/// <summary>The display of the balloon's start window.</summary>
public sealed class BalloonEventPuzzleStartView : WindowView
{
    [FromTemplate] private Button _startButton = null!;
    [FromTemplate] private Button _exitButton = null!;
    [FromTemplate] private Label _stageNameText = null!;
    [FromTemplate] private Label _startButtonText = null!;
    [FromTemplate] private PuzzleSupportItemUIView _supportItemUiView = null!;
    [FromTemplate] private PuzzleGoalProgressUISet _goalUISet = null!;
    [FromTemplate] private BalloonEventProgressBar _eventProgress = null!;

    public Action? OnStartClicked { get; set; }

    public Action? OnExitClicked { get; set; }

    public Action<PuzzleSupportItemTypes>? OnSupportItemShortage { get; set; }

    public PuzzleSupportItemTypes SelectedSupportItemType => _supportItemUiView.GetSelectedSupportItemType();

    public BalloonEventProgressBar EventProgress => _eventProgress;

    protected override void OnCreate()
    {
        // The lambda looks the callback up at each click, so the presenter can assign it after
        // OnCreate has run.
        _startButton.AddSafeClickEvent(() => OnStartClicked?.Invoke());
        _exitButton.AddSafeClickEvent(() => OnExitClicked?.Invoke());
    }

    protected override void OnStart() => _supportItemUiView.OnClickedItemShort += type => OnSupportItemShortage?.Invoke(type);

    /// <summary>Until the stage is known.</summary>
    public void Disable() => SetReady(false);

    public void Init(PuzzleStageSetting stageSetting, bool isRetry)
    {
        SetReady(true);
        // The goal setting is initialised from its own stage before the goal display receives it.
        stageSetting.GoalSetting.Init(stageSetting);
        _goalUISet.Init(stageSetting.GoalSetting);
        _startButtonText.Text = StringMasterData.Get(isRetry ? "UI_RETRAY" : "UI_PLAY");
    }

    public void UpdateStageName(string text) => _stageNameText.Text = text;

    public void UpdateSupportItems() => _supportItemUiView.UpdateUI();

    /// <summary>
    /// Touches only the start button and the goals, so the exit button stays as it is and the
    /// player can leave while a stage is loading.
    /// </summary>
    private void SetReady(bool isReady)
    {
        _startButton.Object.SetActive(isReady);
        _goalUISet.Object.SetActive(isReady);
    }
}
