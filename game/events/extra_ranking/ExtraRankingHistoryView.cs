namespace Brindlecourt;

/// <summary>The frame around the list of a past extra ranking.</summary>
public sealed class ExtraRankingHistoryView : WindowView
{
    [FromTemplate] private Button _closeButton = null!;

    public Action? OnClosed { get; set; }

    protected override void OnCreate() => _closeButton.AddSafeClickEvent(() => OnClosed?.Invoke());
}
