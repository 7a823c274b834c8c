namespace Brindlecourt;

/// <summary>The best of a past Five-Feather Prize.</summary>
public sealed class ExtraRankingHistoryWindow : BaseWindow<ExtraRankingHistoryPresenter, ExtraRankingHistoryView>
{
    public const string TemplatePath = "Prefab/Ranking/ExtraRankingHistoryWindow";

    public void Show(ExtraRankingMasterInfo eventMaster) => Presenter.Show(eventMaster);
}
