/*
 * Describes the JSON bodies of the two kinds of ranking, which EventRankings and ExtraRankings
 * read and fill. An event ranking is joined for a group and then listed by group, while an extra
 * ranking has one list and needs no group. The lists carry no rank number: the order of the lines
 * is the ranking, so it must survive any handling. Scores sent in are totals to beat, not amounts
 * to add.
 */
namespace Brindlecourt;

public static partial class ApiSchema
{
    public static class JoinEventRanking
    {
        public sealed class Request
        {
            public int event_id { get; set; }
            /// <summary>
            /// Counts only when the player is first seated in the event; later calls keep the
            /// stored league.
            /// </summary>
            public int league_id { get; set; }
            public int user_id { get; set; }
            /// <summary>
            /// A negative score is taken as 0, and a lower one than stored is ignored.
            /// </summary>
            public int score { get; set; }
            public string? language { get; set; }
        }

        public sealed class Response
        {
            /// <summary>
            /// At least 1. The group stays the same for this player and event on later calls.
            /// </summary>
            public int group_id { get; set; }
        }
    }

    public static class UpdateEventRankingScore
    {
        public sealed class Request
        {
            public int event_id { get; set; }
            public int user_id { get; set; }
            public int score { get; set; }
        }
    }

    /// <summary>Asked for with event_id, group_id, league_id and language.</summary>
    public static class GetEventRanking
    {
        public sealed class Response
        {
            public List<Ranker>? rankings { get; set; }
        }

        public sealed class Ranker
        {
            /// <summary>
            /// The caller's own id, a pseudonym for another person, or the roster id of a computer
            /// player. Only the caller's line can be matched with a known account.
            /// </summary>
            public int user_id { get; set; }
            public string? user_name { get; set; }
            public int profile_icon { get; set; }
            /// <summary>
            /// 0 for computer players.
            /// </summary>
            public int gold_frame_finished_at { get; set; }
            public int score { get; set; }
        }
    }

    /// <summary>
    /// Has no Response, as there is no group to report.
    /// </summary>
    public static class JoinExtraRanking
    {
        public sealed class Request
        {
            public int event_id { get; set; }
            public int user_id { get; set; }
            public string? name { get; set; }
            public int profile_icon { get; set; }
            public int gold_frame_finished_at { get; set; }
            public int score { get; set; }
        }
    }

    /// <summary>
    /// Brings icon and frame along but no name, so a name sent with the join stays until another
    /// call changes it.
    /// </summary>
    public static class UpdateExtraRankingScore
    {
        public sealed class Request
        {
            public int event_id { get; set; }
            public int user_id { get; set; }
            public int score { get; set; }
            public int profile_icon { get; set; }
            public int gold_frame_finished_at { get; set; }
        }
    }

    /// <summary>Asked for with event_id and ranking_count.</summary>
    public static class GetExtraRanking
    {
        public sealed class Response
        {
            public List<Ranker>? rankings { get; set; }
        }

        /// <summary>
        /// Has the same keys as GetEventRanking.Ranker but is a type of its own; a new key must be
        /// added and filled in both places.
        /// </summary>
        public sealed class Ranker
        {
            public int user_id { get; set; }
            public string? user_name { get; set; }
            public int profile_icon { get; set; }
            public int gold_frame_finished_at { get; set; }
            public int score { get; set; }
        }
    }

    /// <summary>Asked for with ranking_count.</summary>
    public static class GetExtraRankingWinner
    {
        public sealed class Response
        {
            public List<Winner>? winners { get; set; }
        }

        public sealed class Winner
        {
            /// <summary>
            /// Needed because one answer covers several events, with at most one winner for each.
            /// </summary>
            public int event_id { get; set; }
            public int user_id { get; set; }
            public string? user_name { get; set; }
            public int profile_icon { get; set; }
            public int gold_frame_finished_at { get; set; }
            public int score { get; set; }
        }
    }

    /// <summary>Asked for with ranking_count.</summary>
    public static class GetExtraRankingWinCount
    {
        public sealed class Response
        {
            public List<WinCount>? winners { get; set; }
        }

        public sealed class WinCount
        {
            public int user_id { get; set; }
            public string? user_name { get; set; }
            public int profile_icon { get; set; }
            public int gold_frame_finished_at { get; set; }
            /// <summary>
            /// Events won among those that have ended, so at least 1. Name, icon and frame come
            /// from the newest win.
            /// </summary>
            public int count { get; set; }
        }
    }
}
