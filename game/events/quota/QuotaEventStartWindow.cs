namespace Brindlecourt;

/// <summary>Jamb announces a new order.</summary>
public sealed class QuotaEventStartWindow : DialogBoxBase
{
    [FromTemplate] private Label _title = null!;
    [FromTemplate] private Label _description = null!;
    [FromTemplate] private Label _remainTime = null!;
    [FromTemplate] private Button _playButton = null!;
    [FromTemplate] private TouchBlocker _touchBlocker = null!;
    [FromTemplate] private QuotaEventProgressViewBase _progress = null!;

    public Action? OnPlay { get; set; }

    public void Show(QuotaEventMasterInfo master)
    {
        _title.Text = StringMasterData.Get(master.TitleKey);
        _description.Text = StringMasterData.Get(master.DescriptionKey);
        _progress.InitializeProgress(master, QuotaEventUtil.GetLadder(master), 0);
        _progress.OnClicked = reward => CanvasStack?.Push(RewardContentConfirmDialog.Create(reward.ItemIds, reward.ItemCounts));
        _playButton.AddSafeClickEvent(OnPlayClicked);
        _touchBlocker.OnClicked = OnBack;
        StartRoutine(RefreshTimer.Repeat(() => UpdateRemainTime(master.FinishedAt, ServerTime.UnixTimeNow)));
    }

    public override void OnBack() => RemoveFromStack();

    private void OnPlayClicked()
    {
        OnBack();
        OnPlay?.Invoke();
    }

    private void UpdateRemainTime(int finishedAt, int currentUnixTime)
    {
        _remainTime.Text = StringMasterData.FormatRemainTime(finishedAt - currentUnixTime);
        if (currentUnixTime >= finishedAt && CanvasStack?.IsTopCanvas(this) == true)
        {
            OnBack();
        }
    }
}
