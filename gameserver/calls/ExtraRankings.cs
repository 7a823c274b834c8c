/*
 * Keeps a player's best score per event in extra_scores and ranks people and computer players
 * together in one list. Join and UpdateScore first store profile details through Accounts, then
 * the score through KeepScore. The three lists all rest on FindBest: ListBest shows one event,
 * while ListWinners and ListWinCounts go through FindWinners, which asks for the top line of the
 * ended events.
 */
namespace Brindlecourt.Server;

/// <summary>The extra rankings: one list for everybody in each event, and the winners of those that have ended.</summary>
internal static class ExtraRankings
{
    /// <summary>
    /// Rivals take no seats from people here: one person and a full set of rivals make a list of
    /// 100.
    /// </summary>
    private const int RivalSeats = 99;
    private const int LongestList = 500;

    public static void Join(Call call)
    {
        var request = call.Read<ApiSchema.JoinExtraRanking.Request>();
        var id = call.RequirePlayer(request.user_id);
        Accounts.KeepName(call.Database, id, request.name);
        Accounts.KeepIcon(call.Database, id, request.profile_icon, request.gold_frame_finished_at);
        KeepScore(call, id, request.event_id, request.score);
    }

    /// <summary>
    /// Works without an earlier Join, since KeepScore inserts a missing row; only the name is not
    /// brought along.
    /// </summary>
    public static void UpdateScore(Call call)
    {
        var request = call.Read<ApiSchema.UpdateExtraRankingScore.Request>();
        var id = call.RequirePlayer(request.user_id);
        Accounts.KeepIcon(call.Database, id, request.profile_icon, request.gold_frame_finished_at);
        KeepScore(call, id, request.event_id, request.score);
    }

    public static ApiSchema.GetExtraRanking.Response ListBest(Call call)
    {
        var best = FindBest(call, call.RequirePlayer(), call.QueryNumber("event_id"), AskedCount(call));
        var rankers = best.Select(static standing => new ApiSchema.GetExtraRanking.Ranker
        {
            user_id = standing.Id,
            user_name = standing.Name,
            profile_icon = standing.Icon,
            gold_frame_finished_at = standing.FrameUntil,
            score = standing.Score,
        });
        return new() { rankings = [.. rankers] };
    }

    /// <summary>
    /// FindWinners is lazy, so Take also limits the database reads: a count of 3 stops after three
    /// winners.
    /// </summary>
    public static ApiSchema.GetExtraRankingWinner.Response ListWinners(Call call)
    {
        var winners = FindWinners(call, call.RequirePlayer()).Take(AskedCount(call)).Select(static win => new ApiSchema.GetExtraRankingWinner.Winner
        {
            event_id = win.EventId,
            user_id = win.Winner.Id,
            user_name = win.Winner.Name,
            profile_icon = win.Winner.Icon,
            gold_frame_finished_at = win.Winner.FrameUntil,
            score = win.Winner.Score,
        });
        return new() { winners = [.. winners] };
    }

    /// <summary>
    /// Grouping has to read the winners of all ended events before the count cuts the list. Both
    /// sorting and grouping keep the newest-first order, so on equal counts the more recent winner
    /// leads, and First gives the newest win. Winners A, B, B, A, C become A 2, B 2, C 1.
    /// </summary>
    public static ApiSchema.GetExtraRankingWinCount.Response ListWinCounts(Call call)
    {
        var winners =
            from win in FindWinners(call, call.RequirePlayer())
            group win.Winner by win.Winner.Id into wins
            orderby wins.Count() descending
            let winner = wins.First()
            select new ApiSchema.GetExtraRankingWinCount.WinCount
            {
                user_id = winner.Id,
                user_name = winner.Name,
                profile_icon = winner.Icon,
                gold_frame_finished_at = winner.FrameUntil,
                count = wins.Count(),
            };
        return new() { winners = [.. winners.Take(AskedCount(call))] };
    }

    /// <summary>
    /// 800 becomes 500 and -5 becomes 0, which gives an empty list.
    /// </summary>
    private static int AskedCount(Call call) => Math.Clamp(call.QueryNumber("ranking_count"), 0, LongestList);

    private static RankedEvent? Find(Call call, int eventId) => call.Content.Events.ExtraRankings.Find(ranking => ranking.Id == eventId);

    /// <summary>
    /// The insert names no columns, so extra_scores must have just player, event and score, in this
    /// order. Only a higher score replaces a stored one.
    /// </summary>
    private static void KeepScore(Call call, int id, int eventId, int score) => call.Database.Execute(
        "INSERT INTO extra_scores VALUES (?1, ?2, ?3) ON CONFLICT DO UPDATE SET score = ?3 WHERE ?3 > score",
        id, eventId, Standing.Countable(score, Find(call, eventId), call.Now));

    /// <summary>
    /// The best count people are enough, for nobody below them can enter the first count lines
    /// after rivals are mixed in. Ties between people go to the lower id. With count 1, a person at
    /// 900 loses to a rival at 950.
    /// </summary>
    private static IEnumerable<Standing> FindBest(Call call, int callerId, int eventId, int count)
    {
        var people = call.Database.List(
            $"SELECT {Standing.Columns} FROM extra_scores JOIN players ON id = player WHERE event = ?1 ORDER BY score DESC, id LIMIT ?2",
            Standing.ReadFor(callerId, call.Database), eventId, count);
        var rivals = Find(call, eventId) is { } ranking ? call.Content.Rivals.InExtraRanking(ranking, RivalSeats, call.Now) : [];
        return Standing.Rank(people, rivals).Take(count);
    }

    /// <summary>The newest first.</summary>
    private static IEnumerable<(int EventId, Standing Winner)> FindWinners(Call call, int callerId) =>
        from ranking in call.Content.Events.ExtraRankings
        where ranking.FinishedAt <= call.Now
        orderby ranking.FinishedAt descending
        from winner in FindBest(call, callerId, ranking.Id, 1)
        select (ranking.Id, winner);
}
