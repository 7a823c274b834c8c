namespace Brindlecourt;

/// <summary>A goal on the ladder: its present, or Jamb's stamp.</summary>
public sealed class QuotaEventProgressRewardIcon : Behaviour
{
    [FromTemplate] private Button _rewardButton = null!;
    [FromTemplate] private SceneObject _received = null!;
    [FromTemplate] private Label? _count;

    public Action? OnClicked { get; set; }

    protected override void OnCreate() => _rewardButton.AddSafeClickEvent(() => OnClicked?.Invoke());

    public void UpdateReward(int targetCount, bool isReceived)
    {
        _received.SetActive(isReceived);
        _rewardButton.Object.SetActive(!isReceived);
        _count?.Text = $"{targetCount}";
    }
}
