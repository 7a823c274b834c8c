namespace Brindlecourt;

/// <summary>The head of the extra ranking's list.</summary>
public sealed class ExtraRankingEventView : RankingWindowView
{
    [FromTemplate] private Button _infoButton = null!;
    [FromTemplate] private Button _historyButton = null!;

    public Action? OnInfoClicked { get; set; }

    public Action? OnHistoryClicked { get; set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        _infoButton.AddSafeClickEvent(() => OnInfoClicked?.Invoke());
        _historyButton.AddSafeClickEvent(() => OnHistoryClicked?.Invoke());
    }
}
