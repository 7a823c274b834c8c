namespace Brindlecourt;

/// <summary>One section of the ladder: what is ordered, how much of it there is, and the present at the end.</summary>
public sealed class QuotaEventGauge : Behaviour
{
    [FromTemplate] private Image _progressBar = null!;
    [FromTemplate] private Label _progressText = null!;
    [FromTemplate] private QuotaEventButtonGoalIcon _icon = null!;
    [FromTemplate] private QuotaEventRewardIcon _rewardIcon = null!;

    public Image Bar => _progressBar;

    public QuotaEventButtonGoalIcon Icon => _icon;

    public QuotaEventRewardIcon RewardIcon => _rewardIcon;

    public void Show(QuotaEventUtil.ProgressParam progress)
    {
        _progressBar.Amount = progress.Progress;
        _icon.UpdateIcon(progress.EventMaster, progress.ProgressIndex);
        _rewardIcon.UpdateIcon(progress.ProgressIndex);
        _rewardIcon.Object.SetActive(progress.NextReward != null);
        _progressText.Object.SetActive(progress.NextReward != null);
        ShowCount(progress.ProgressNumerator, progress.ProgressDenominator);
    }

    public void ShowCount(int numerator, int denominator) => _progressText.Text = $"{numerator}/{denominator}";
}
