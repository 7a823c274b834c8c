namespace Brindlecourt;

/// <summary>The list of the player's group at the fair. After the end, closing it pays.</summary>
public sealed class RankingEventWindow : BaseWindow<RankingEventPresenter, RankingEventView>
{
    public const string TemplatePath = "Prefab/Ranking/RankingEventWindow";

    public void Show(string rankingEventKey, int groupId) => Presenter.Show(rankingEventKey, groupId);
}
