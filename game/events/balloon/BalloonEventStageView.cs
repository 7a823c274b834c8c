namespace Brindlecourt;

/// <summary>A stop on the map, with its present if one waits there.</summary>
public sealed class BalloonEventStageView : Behaviour
{
    private const float LastRewardScale = 1.5f;

    [FromTemplate] private Button _rewardButton = null!;
    [FromTemplate] private Image _stage = null!;
    [FromTemplate] private Label _number = null!;
    [FromTemplate] private Sprite _receivedIcon = null!;
    [FromTemplate] private Sprite _defaultStageIcon = null!;

    public Action? OnClicked { get; set; }

    protected override void OnCreate() => _rewardButton.AddSafeClickEvent(() => OnClicked?.Invoke());

    public void UpdateNumber(int stageNo) => _number.Text = $"{stageNo}";

    public void UpdateRewardButton(bool visible, bool hasRewardStage, bool isLastStage)
    {
        _rewardButton.Object.SetActive(visible);
        _stage.Sprite = hasRewardStage ? _receivedIcon : _defaultStageIcon;
        if (isLastStage)
        {
            _rewardButton.Object.Area!.Size *= LastRewardScale;
        }
    }
}
