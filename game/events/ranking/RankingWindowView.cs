namespace Brindlecourt;

/// <summary>What the windows of a running ranking have in common: its title, its time, and the cross.</summary>
public class RankingWindowView : WindowView
{
    [FromTemplate] private Label _title = null!;
    [FromTemplate] private RemainTimeText _remainTime = null!;
    [FromTemplate] private Button _closeButton = null!;

    public Action? OnClosed { get; set; }

    protected override void OnCreate() => _closeButton.AddSafeClickEvent(() => OnClosed?.Invoke());

    public void UpdateEvent(string? titleKey, int finishedAt)
    {
        _title.Text = StringMasterData.Get(titleKey);
        _remainTime.UpdateFinishedTime(finishedAt);
    }
}
