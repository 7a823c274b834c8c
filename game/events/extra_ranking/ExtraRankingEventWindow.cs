namespace Brindlecourt;

/// <summary>The best players of the Five-Feather Prize. After the end, its first close pays.</summary>
public sealed class ExtraRankingEventWindow : BaseWindow<ExtraRankingEventPresenter, ExtraRankingEventView>
{
    public const string TemplatePath = "Prefab/Ranking/ExtraRankingWindow";

    public void Show(ExtraRankingMasterInfo eventMaster) => Presenter.Show(eventMaster);
}
