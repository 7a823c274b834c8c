/*
 * Stores a player's best score per event in event_scores and seats players in the groups of a
 * league. One row holds both score and seat, so KeepScore must run before Seat, which reads and
 * updates that row. Join and ListGroup take both steps; UpdateScore keeps the score alone and
 * leaves a newcomer unseated. ListGroup then reads the group's people, fills up with Rivals and
 * has Standing.Rank sort them.
 */
namespace Brindlecourt.Server;

/// <summary>The ranking events: groups of thirty within an event and a league, with computer players on the free seats.</summary>
internal static class EventRankings
{
    private const int Seats = 30;

    public static ApiSchema.JoinEventRanking.Response Join(Call call)
    {
        var request = call.Read<ApiSchema.JoinEventRanking.Request>();
        var id = call.RequirePlayer(request.user_id);
        KeepScore(call, id, request.event_id, request.score);
        return new() { group_id = Seat(call, id, request.event_id, request.league_id, fromGroup: 1).Group };
    }

    public static void UpdateScore(Call call)
    {
        var request = call.Read<ApiSchema.UpdateEventRankingScore.Request>();
        KeepScore(call, call.RequirePlayer(request.user_id), request.event_id, request.score);
    }

    /// <summary>Always the caller's own group. One whom the server has forgotten is seated in the group that they ask for.</summary>
    public static ApiSchema.GetEventRanking.Response ListGroup(Call call)
    {
        var id = call.RequirePlayer();
        var eventId = call.QueryNumber("event_id");
        // A score of 0 beats no stored one; it only makes sure that Seat finds a row.
        KeepScore(call, id, eventId, 0);
        // Group 0 marks a player without a seat, so a lower number than 1 must not reach Seat. A
        // seated player keeps the stored league and group, whatever the query says.
        var (league, group) = Seat(call, id, eventId, call.QueryNumber("league_id"), Math.Max(1, call.QueryNumber("group_id")));
        var people = call.Database.List(
            $"SELECT {Standing.Columns} FROM event_scores JOIN players ON id = player WHERE event = ?1 AND league = ?2 AND group_id = ?3 ORDER BY id",
            Standing.ReadFor(id, call.Database), eventId, league, group);
        // People displace the first rivals: with 4 people, 4 rivals are skipped and at most 26
        // follow. An unknown event has no rivals.
        var rivals = Find(call, eventId) is { } ranking ? call.Content.Rivals.InGroup(ranking, league, group, Seats, call.Now) : [];
        var rankers = Standing.Rank(people, rivals.Skip(people.Count)).Select(static standing => new ApiSchema.GetEventRanking.Ranker
        {
            user_id = standing.Id,
            user_name = standing.Name,
            profile_icon = standing.Icon,
            gold_frame_finished_at = standing.FrameUntil,
            score = standing.Score,
        });
        return new() { rankings = [.. rankers] };
    }

    private static RankedEvent? Find(Call call, int eventId) => call.Content.Events.Rankings.Find(ranking => ranking.Id == eventId);

    /// <summary>
    /// With 500 stored, 300 changes nothing and 700 replaces it. After the end Countable gives 0,
    /// which can add a row but not raise one.
    /// </summary>
    private static void KeepScore(Call call, int id, int eventId, int score) => call.Database.Execute(
        "INSERT INTO event_scores (player, event, score) VALUES (?1, ?2, ?3) ON CONFLICT DO UPDATE SET score = ?3 WHERE ?3 > score",
        id, eventId, Standing.Countable(score, Find(call, eventId), call.Now));

    /// <summary>Where the player sits. One who has no seat yet takes the first free one.</summary>
    private static (int League, int Group) Seat(Call call, int id, int eventId, int league, int fromGroup)
    {
        // The index relies on the row from KeepScore and throws without it.
        var seat = call.Database.List(
            "SELECT league, group_id FROM event_scores WHERE player = ?1 AND event = ?2",
            static row => (League: row.GetInt32(0), Group: row.GetInt32(1)), id, eventId)[0];
        if (seat.Group != 0)
        {
            return seat;
        }

        // After the end each newcomer sits alone, for nobody's list may change any more.
        var seats = call.Now >= Find(call, eventId)?.FinishedAt ? 1 : Seats;
        // An unknown event has no end to compare with, so its groups hold the full thirty.
        var full = call.Database.List(
            "SELECT group_id FROM event_scores WHERE event = ?1 AND league = ?2 GROUP BY group_id HAVING count(*) >= ?3",
            static row => row.GetInt32(0), eventId, league, seats).ToHashSet();
        // Among full.Count + 1 numbers at least one is not full, so First finds a group: with 1
        // and 2 full, a newcomer from group 1 gets 3.
        var group = full.Contains(fromGroup) ? Enumerable.Range(1, full.Count + 1).First(number => !full.Contains(number)) : fromGroup;
        call.Database.Execute("UPDATE event_scores SET league = ?3, group_id = ?4 WHERE player = ?1 AND event = ?2", id, eventId, league, group);
        return (league, group);
    }
}
