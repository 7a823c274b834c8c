/*
 * Puts sample data into a season or ranking window that Sheet has just made from its template.
 * Fill looks at which kind of window the object carries, prepares the player's data where the
 * window needs it, and then shows it; other objects are left as they are. The samples are rows of
 * the master data picked by index, so those tables must hold enough rows.
 */
using Brindlecourt.Engine;

namespace Brindlecourt.Preview;

/// <summary>Fills the windows of the season and the rankings. Their lists of players need a server: tests/visits/season.script shows those.</summary>
internal static class SeasonSamples
{
    public static void Fill(SceneObject shown)
    {
        var season = MasterDataAccessor.SeasonEventMasterData.InfoList[0];
        var fair = MasterDataAccessor.RankingEventMasterData.InfoList[0];
        var leagues = MasterDataAccessor.RankingEventLeagueMasterData.InfoList;
        switch (shown.Get<StackableCanvas>())
        {
            case SeasonEventWindow window:
                // The clock goes to the start of the season first, then the score and one free
                // reward are booked, and the window is shown last, so that it opens on a season
                // already under way.
                ServerTime.UpdateServerTime(season.StartedAt);
                UserDataAccessorManager.SeasonEventDataAccessor.AddScore(95);
                UserDataAccessorManager.SeasonEventDataAccessor.ReceiveFreeReward(1);
                UserDataAccessorManager.SeasonEventDataAccessor.SyncPreviousParams();
                window.Show(season);
                break;
            case SeasonEventIntroductionWindow window: window.Show(season); break;
            case SeasonEventPointIntroductionWindow window: window.Show(season); break;
            case SeasonEventClearWindow window: window.Show(showGoldTicketButton: true); break;
            case GoldTicketPurchaseWindow window: window.Show(season); break;
            case RankingEventStartWindow window: window.Show(MasterDataAccessor.RankingEventMasterData.InfoList[Chance.Range(1, 3)]); break;
            case RankingEventInitialGoalWindow window:
                UserDataAccessorManager.RankingEventDataAccessor.StartNewEvent(fair.EventKey, "en");
                // The event has to be started before a score can count for it; half the goal
                // leaves the window with something still to reach.
                UserDataAccessorManager.RankingEventDataAccessor.AddScore(fair.GoalCount / 2);
                window.Show();
                break;
            case RankingEventLeagueChangeWindow window: window.Show(leagues[1], leagues[2]); break;
            case ExtraRankingEventStartWindow window: window.View.UpdateExtraRankingInfo(MasterDataAccessor.ExtraRankingMasterData.InfoList[0]); break;
        }
    }
}
