namespace Brindlecourt;

/// <summary>The display of the order book.</summary>
public sealed class QuotaEventView : WindowView
{
    [FromTemplate] private Label _title = null!;
    [FromTemplate] private Label _body = null!;
    [FromTemplate] private RemainTimeText _remainTime = null!;
    [FromTemplate] private Button _closeButton = null!;
    [FromTemplate] private QuotaEventProgressViewBase _progress = null!;

    public Action? OnClosed { get; set; }

    public QuotaEventProgressViewBase Progress => _progress;

    protected override void OnCreate() => _closeButton.AddSafeClickEvent(() => OnClosed?.Invoke());

    public void UpdateEvent(QuotaEventMasterInfo eventMaster)
    {
        _title.Text = StringMasterData.Get(eventMaster.TitleKey);
        _body.Text = StringMasterData.Get(eventMaster.DescriptionKey);
        _remainTime.UpdateFinishedTime(eventMaster.FinishedAt);
    }
}
