namespace Brindlecourt;

/// <summary>Rollo announces his balloon, and tells it again to whoever asks.</summary>
public sealed class BalloonEventStartWindow : DialogBoxBase
{
    public const string TemplatePath = "Prefab/BalloonEvent/BalloonEventStartWindow";

    [FromTemplate] private Label _title = null!;
    [FromTemplate] private Label _remainTime = null!;
    [FromTemplate] private Label _description = null!;
    [FromTemplate] private Button _playButton = null!;
    [FromTemplate] private TouchBlocker _touchBlocker = null!;

    public Action? OnPlay { get; set; }

    public void Show(BalloonEventMasterInfo master, bool enableCloseByTouchOutside)
    {
        _title.Text = StringMasterData.Get(master.TitleKey ?? "");
        _description.Text = StringMasterData.Get(master.DescriptionKey ?? "");
        _playButton.AddSafeClickEvent(OnPlayClicked);
        _touchBlocker.OnClicked = enableCloseByTouchOutside ? OnBack : null;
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
        if (currentUnixTime >= finishedAt)
        {
            OnBack();
        }
    }
}
