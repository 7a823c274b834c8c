namespace Brindlecourt;

/// <summary>The frame around the two lists of winners.</summary>
public sealed class ExtraRankingWinnerView : WindowView
{
    [FromTemplate] private Button _closeButton = null!;
    [FromTemplate] private ExtraRankingWinnerToggle _winnerToggle = null!;
    [FromTemplate] private SceneObject _nobody = null!;

    public Action? OnClosed { get; set; }

    public ExtraRankingWinnerToggle Toggle => _winnerToggle;

    protected override void OnCreate() => _closeButton.AddSafeClickEvent(() => OnClosed?.Invoke());

    public void UpdateEmptyText(bool visible) => _nobody.SetActive(visible);
}
