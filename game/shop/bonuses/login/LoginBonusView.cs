namespace Brindlecourt;

/// <summary>The display of the login bonus.</summary>
public sealed class LoginBonusView : WindowView
{
    [FromTemplate] private Button _finishButton = null!;
    [FromTemplate] private Label _totalDays = null!;
    [FromTemplate] private LoginBonusTotalRewardProgressBar _progressBar = null!;
    [FromTemplate] private LoginBonusContinuousRewardIconContainer _continuousRewardContainer = null!;
    [FromTemplate] private LoginBonusRewardPopup _rewardPopup = null!;
    [FromTemplate] private LoginBonusTotalRewardAnimation _totalRewardAnimation = null!;
    [FromTemplate] private float _totalRewardEffectTargetRate = 0.5f;

    public Action? OnFinish { get; set; }

    public LoginBonusTotalRewardProgressBar ProgressBar => _progressBar;

    public LoginBonusContinuousRewardIconContainer ContinuousRewardContainer => _continuousRewardContainer;

    protected override void OnCreate() => _finishButton.AddSafeClickEvent(() => OnFinish?.Invoke());

    public void UpdateFinishButton(bool visible) => _finishButton.Object.SetActive(visible);

    public void UpdateTotalDays(int days) => _totalDays.Text = StringMasterData.Format("UI_LOGIN_BONUS_TOTAL_DAYS", days);

    public void ShowContinuousLoginBonusPopup(ContinuousLoginBonusRewardMasterInfo reward)
    {
        if (_continuousRewardContainer.FindPopupRoot(reward) is { } root)
        {
            _rewardPopup.Show();
            _rewardPopup.Object.Position = root.Position;
        }
    }

    /// <summary>A spark flies from the reward's card into the stretch by which the bar is about to grow.</summary>
    public void PlayTotalRewardAnimation(ContinuousLoginBonusRewardMasterInfo reward, float targetRate, Action onFinished)
    {
        var target = Vector2.Lerp(
            _progressBar.CalcCurrentProgressPosition(), _progressBar.CalcProgressPosition(targetRate), Math.Clamp(_totalRewardEffectTargetRate, 0f, 1f));
        _totalRewardAnimation.PlayAnimation(_continuousRewardContainer.FindItemIconPosition(reward), target, onFinished);
    }
}
