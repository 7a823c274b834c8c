/*
 * Compares the leagues before and after an event and shows the outcome. CalcChange finds the
 * direction, and Show chooses the texts by it and draws the new league's icon. The ranking
 * presenter sends the same CalcChange result to analytics, so the report matches the window.
 */
namespace Brindlecourt;

/// <summary>Tells in which league the player will be at the next ranking event.</summary>
public sealed class RankingEventLeagueChangeWindow : OkWindow
{
    public const string TemplatePath = "Prefab/Ranking/RankingEventLeagueChangeWindow";

    [FromTemplate] private Label _title = null!;
    [FromTemplate] private Label _description = null!;
    [FromTemplate] private RankingLeagueIcon _league = null!;

    /// <summary>1 for up, -1 for down, else 0.</summary>
    public static int CalcChange(RankingEventLeagueMasterInfo previousLeague, RankingEventLeagueMasterInfo currentLeague) =>
        currentLeague.LeagueId == previousLeague.NextLeagueId ? 1 : currentLeague.LeagueId == previousLeague.PrevLeagueId ? -1 : 0;

    public void Show(RankingEventLeagueMasterInfo previousLeague, RankingEventLeagueMasterInfo currentLeague)
    {
        // The links between leagues decide, not the size of their ids: if the old league's
        // NextLeagueId is 4, arriving in 4 gives 1 and the texts for going up, and staying gives
        // 0.
        var (titleKey, bodyKey) = CalcChange(previousLeague, currentLeague) switch
        {
            > 0 => ("UI_RANKING_LEAGUE_RESULT_UP_TITLE", "UI_RANKING_LEAGUE_RESULT_UP_BODY"),
            < 0 => ("UI_RANKING_LEAGUE_RESULT_DOWN_TITLE", "UI_RANKING_LEAGUE_RESULT_DOWN_BODY"),
            0 => ("UI_RANKING_LEAGUE_RESULT_NO_CHANGE_TITLE", "UI_RANKING_LEAGUE_RESULT_NO_CHANGE_BODY"),
        };
        _title.Text = StringMasterData.Get(titleKey);
        _description.Text = StringMasterData.Get(bodyKey);
        _league.UpdateLeague(currentLeague);
    }
}
