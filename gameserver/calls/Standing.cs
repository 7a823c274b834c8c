using Microsoft.Data.Sqlite;

namespace Brindlecourt.Server;

/// <summary>A line of a ranking, of a person or a computer player.</summary>
internal sealed record Standing(int Id, string Name, int Icon, int FrameUntil, int Score)
{
    /// <summary>What <see cref="ReadFor"/> expects of a table of scores that is joined with the players.</summary>
    public const string Columns = "player, name, icon, frame_until, score";

    /// <summary>
    /// Callers find themselves under their own id, and the others under a pseudonym: a caller who knew an id could take it, should
    /// the server lose its data.
    /// </summary>
    public static Func<SqliteDataReader, Standing> ReadFor(int callerId, Database database)
    {
        var key = Secrets.ReadKey(database);
        return row => new Standing(
            row.GetInt32(0) is var id && id == callerId ? id : Secrets.MakePseudonym(id, key),
            row.GetString(1), row.GetInt32(2), row.GetInt32(3), row.GetInt32(4));
    }

    /// <summary>The best first. A person wins a tie with a computer player.</summary>
    public static IEnumerable<Standing> Rank(IEnumerable<Standing> people, IEnumerable<Standing> rivals) =>
        people.Concat(rivals).OrderByDescending(static standing => standing.Score);

    /// <summary>The score that a call may bring in: none after the end. An event that the server does not know has no end.</summary>
    public static int Countable(int score, RankedEvent? ranking, int now) => now >= ranking?.FinishedAt ? 0 : Math.Max(0, score);
}
