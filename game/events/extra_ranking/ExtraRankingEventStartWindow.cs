namespace Brindlecourt;

/// <summary>Presents the Five-Feather Prize. Showing it joins a player who is in none.</summary>
public sealed class ExtraRankingEventStartWindow : BaseWindow<ExtraRankingEventStartPresenter, ExtraRankingEventStartView>
{
    public const string TemplatePath = "Prefab/Ranking/ExtraRankingStartWindow";

    /// <summary>The player wants the list; the window has begun to close.</summary>
    public Action? OnOpenRanking { get; set; }

    public void Show(ExtraRankingMasterInfo eventMaster)
    {
        Presenter.OnOpenRanking = () => OnOpenRanking?.Invoke();
        Presenter.Show(eventMaster);
    }
}
