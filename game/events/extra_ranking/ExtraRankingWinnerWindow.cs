namespace Brindlecourt;

/// <summary>The hall of fame: who has won each month, and who most often.</summary>
public sealed class ExtraRankingWinnerWindow : BaseWindow<ExtraRankingWinnerPresenter, ExtraRankingWinnerView>
{
    public const string TemplatePath = "Prefab/Ranking/ExtraRankingWinnerWindow";

    public void Show() => Presenter.Show();
}
