namespace Brindlecourt;

/// <summary>A present on the balloon's bar, or the tick that it has left.</summary>
public sealed class BalloonEventProgressRewardIcon : Behaviour
{
    [FromTemplate] private SceneObject _rewardIcon = null!;
    [FromTemplate] private SceneObject _acquiredIcon = null!;
    [FromTemplate] private Button _button = null!;

    public Action? OnClicked { get; set; }

    protected override void OnCreate() => _button.AddSafeClickEvent(() => OnClicked?.Invoke());

    public void UpdateReward(bool acquired)
    {
        _rewardIcon.SetActive(!acquired);
        _acquiredIcon.SetActive(acquired);
    }
}
