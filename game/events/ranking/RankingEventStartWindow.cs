namespace Brindlecourt;

/// <summary>Announces a ranking event. Every way out but the back key leads on to the list, if its opener wants that.</summary>
public sealed class RankingEventStartWindow : DialogBoxBase
{
    public const string TemplatePath = "Prefab/Ranking/RankingEventStartWindow";

    [FromTemplate] private Label _title = null!;
    [FromTemplate] private Label _description = null!;
    [FromTemplate] private RemainTimeText _remainTime = null!;
    [FromTemplate] private Button _closeButton = null!;
    [FromTemplate] private Button _rankingButton = null!;
    [FromTemplate] private TouchBlocker _touchBlocker = null!;
    [FromTemplate] private RankingEventImage _eventImage = null!;

    public Action? OnOpenRanking { get; set; }

    protected override void OnCreate()
    {
        _closeButton.AddSafeClickEvent(InvokeCallbackAndClose);
        _rankingButton.AddSafeClickEvent(InvokeCallbackAndClose);
        _touchBlocker.OnClicked = InvokeCallbackAndClose;
    }

    public void Show(RankingEventMasterInfo eventMaster)
    {
        _title.Text = StringMasterData.Get(eventMaster.TitleKey);
        _description.Text = StringMasterData.Get(eventMaster.DescriptionKey);
        _eventImage.UpdateEventImage(eventMaster.Image);
        _remainTime.UpdateFinishedTime(eventMaster.FinishedAt);
    }

    public override void OnBack() => RemoveFromStack();

    private void InvokeCallbackAndClose()
    {
        // Before a queue of windows goes on, so that it finds the list there.
        OnAfterCloseAnimation += OnOpenRanking;
        RemoveFromStack();
    }
}
