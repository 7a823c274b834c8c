/*
 * Adds a league icon and an info button to the title, time and cross of RankingWindowView.
 */
namespace Brindlecourt;

/// <summary>The head of the ranking event's list.</summary>
public sealed class RankingEventView : RankingWindowView
{
    [FromTemplate] private RankingLeagueIcon _league = null!;
    [FromTemplate] private Button _infoButton = null!;

    public Action? OnInfoClicked { get; set; }

    protected override void OnCreate()
    {
        // The base connects the cross; without this call it would not invoke OnClosed.
        base.OnCreate();
        _infoButton.AddSafeClickEvent(() => OnInfoClicked?.Invoke());
    }

    public void UpdateLeagueIcon(RankingEventLeagueMasterInfo league) => _league.UpdateLeague(league);
}
