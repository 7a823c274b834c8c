namespace Brindlecourt;

/// <summary>The map, and the lives, the time and the buttons over it.</summary>
public sealed class BalloonEventView : WindowView
{
    [FromTemplate] private Label _title = null!;
    [FromTemplate] private Label _stageText = null!;
    [FromTemplate] private Label _remainTime = null!;
    [FromTemplate] private Button _closeButton = null!;
    [FromTemplate] private Button _playButton = null!;
    [FromTemplate] private Button _infoButton = null!;
    [FromTemplate] private BalloonEventLifeBar _lifeBar = null!;
    [FromTemplate] private BalloonEventBackgroundView _background = null!;

    public Action? OnBack { get; set; }

    public Action? OnPlay { get; set; }

    public Action? OnInfo { get; set; }

    public Action? OnLifeClicked { get; set; }

    public Action<int>? OnClickReward { get; set; }

    protected override void OnCreate()
    {
        _closeButton.AddSafeClickEvent(() => OnBack?.Invoke());
        _playButton.AddSafeClickEvent(() => OnPlay?.Invoke());
        _infoButton.AddSafeClickEvent(() => OnInfo?.Invoke());
        _lifeBar.OnClicked = () => OnLifeClicked?.Invoke();
        _background.OnClickReward = stage => OnClickReward?.Invoke(stage);
    }

    public void Initialize(BalloonEventMasterInfo eventMaster, int currentStageIndex, IBalloonEventRewardReceiveChecker receiveChecker)
    {
        _title.Text = StringMasterData.Get(eventMaster.TitleKey ?? "");
        _background.Initialize(eventMaster, currentStageIndex, receiveChecker);
        UpdateCurrentStage(currentStageIndex);
    }

    public void UpdateCurrentStage(int index) => _stageText.Text = $"{index + 1}";

    public void UpdateRemainTime(int seconds) => _remainTime.Text = StringMasterData.FormatRemainTime(seconds);

    public void UpdateLife(int currentLife, int maxLife, int remainSecToNext) => _lifeBar.UpdateCount(currentLife, maxLife, remainSecToNext);

    public void HideReward(int stage) => _background.HideReward(stage);

    public void PlayProgressAnimationIfNeeded(int currentStage, int previousStage, bool isPreviousPuzzleFailed, Action onFinished)
    {
        if (currentStage == previousStage)
        {
            if (isPreviousPuzzleFailed)
            {
                _background.Player.PlayFail();
            }

            onFinished();
            return;
        }

        (currentStage > previousStage ? (Action)_background.Player.PlayClear : _background.Player.PlayReset)();
        _background.PlayMovePlayerAnimation(currentStage, () =>
        {
            UpdateCurrentStage(currentStage);
            onFinished();
        });
    }

    public void PlayClearAnimation(Action onFinished)
    {
        _background.Player.PlayClear();
        _background.Goal.PlayClear();
        _background.PlayMovePlayerToGoalAnimation(onFinished);
    }
}
