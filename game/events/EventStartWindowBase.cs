namespace Brindlecourt;

/// <summary>Announces an event: what it is, how long it lasts, and a button to play. It closes when the event ends.</summary>
public abstract class EventStartWindowBase : DialogBoxBase
{
    [FromTemplate] private Label _title = null!;
    [FromTemplate] private Label _description = null!;
    [FromTemplate] private Label _remainTime = null!;
    [FromTemplate] private Button _playButton = null!;
    [FromTemplate] private TouchBlocker _touchBlocker = null!;

    public Action? OnPlay { get; set; }

    /// <summary>False while the window has to stay although its event is over.</summary>
    protected virtual bool CanCloseItself => true;

    public override void OnBack() => RemoveFromStack();

    protected void Announce(string titleKey, string descriptionKey, int finishedAt, bool enableCloseByTouchOutside)
    {
        _title.Text = StringMasterData.Get(titleKey);
        _description.Text = StringMasterData.Get(descriptionKey);
        _playButton.AddSafeClickEvent(OnPlayClicked);
        _touchBlocker.OnClicked = enableCloseByTouchOutside ? OnBack : null;
        StartRoutine(RefreshTimer.Repeat(() => UpdateRemainTime(finishedAt, ServerTime.UnixTimeNow)));
    }

    private void OnPlayClicked()
    {
        OnBack();
        OnPlay?.Invoke();
    }

    private void UpdateRemainTime(int finishedAt, int currentUnixTime)
    {
        _remainTime.Text = StringMasterData.FormatRemainTime(finishedAt - currentUnixTime);
        if (currentUnixTime >= finishedAt && CanCloseItself)
        {
            OnBack();
        }
    }
}
