namespace Brindlecourt;

/// <summary>The order under the start window: the way to the next present, and the time that is left.</summary>
public sealed class QuotaEventButton : Behaviour
{
    [FromTemplate] private Button _button = null!;
    [FromTemplate] private Button _rewardButton = null!;
    [FromTemplate] private Label _remainTime = null!;
    [FromTemplate] private QuotaEventGauge _gauge = null!;

    public Action? OnClicked { get; set; }

    public Action? OnRewardClicked { get; set; }

    /// <summary>Whether the button goes when the order ends.</summary>
    public bool EnableAutoDestroy { get; set; }

    protected override void OnCreate()
    {
        _button.AddSafeClickEvent(() => OnClicked?.Invoke());
        _rewardButton.AddSafeClickEvent(() => OnRewardClicked?.Invoke());
    }

    public void Initialize(QuotaEventMasterInfo eventMaster, int currentCount)
    {
        _gauge.Show(QuotaEventUtil.CalcProgress(eventMaster, currentCount));
        StartRoutine(RefreshTimer.Repeat(() => UpdateRemainSec(eventMaster.FinishedAt - ServerTime.UnixTimeNow)));
    }

    private void UpdateRemainSec(int remainSec)
    {
        _remainTime.Text = StringMasterData.FormatRemainTime(remainSec);
        if (remainSec < 1 && EnableAutoDestroy)
        {
            Object.Destroy();
        }
    }
}
