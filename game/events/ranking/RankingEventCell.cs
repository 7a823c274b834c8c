namespace Brindlecourt;

/// <summary>A row of the ranking event, which also shows the league that its place leads to.</summary>
public sealed class RankingEventCell : RankingCell
{
    [FromTemplate] private RankingLeagueIcon _leagueIcon = null!;
    [FromTemplate] private SceneObject _leagueUp = null!;
    [FromTemplate] private SceneObject _leagueDown = null!;

    public void UpdateLeagueUpDownIcon(RankingEventMasterInfo eventMaster, int order, RankingEventLeagueMasterInfo league)
    {
        var next = RankingEventDataAccessor.FindNextLeague(eventMaster, league, order);
        _leagueIcon.UpdateLeague(next ?? league);
        _leagueUp.SetActive(next?.LeagueId == league.NextLeagueId);
        _leagueDown.SetActive(next?.LeagueId == league.PrevLeagueId);
    }
}
