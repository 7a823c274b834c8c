namespace Brindlecourt;

/// <summary>The display of the window that joins an extra ranking.</summary>
public sealed class ExtraRankingEventStartView : RankingWindowView
{
    [FromTemplate] private Label _description = null!;
    [FromTemplate] private Button _rankingButton = null!;

    public Action? OnClickRanking { get; set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        _rankingButton.AddSafeClickEvent(() => OnClickRanking?.Invoke());
    }

    public void UpdateExtraRankingInfo(ExtraRankingMasterInfo eventMaster)
    {
        UpdateEvent(eventMaster.TitleKey, eventMaster.FinishedAt);
        _description.Text = StringMasterData.Get(eventMaster.DescriptionKey);
    }
}
