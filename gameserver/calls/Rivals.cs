namespace Brindlecourt.Server;

/// <summary>
/// The computer players, as rivals.json describes them. Nothing of them is stored: who sits where and how far they have come
/// follows from event, group, seat and time, and never from a person's score.
/// </summary>
internal sealed record Rivals(
    List<double> StagesPerDayByLeague, double StagesPerDayInExtraRanking, Dictionary<string, double> PointsPerStage, List<Rivals.Rival> Roster)
{
    private const int SittingsInDay = 8;
    private const int SittingSeconds = 24 * 60 * 60 / SittingsInDay;
    private const double ChanceOfPlaying = 0.4;

    /// <summary>How far the slowest and the keenest are from the middle, as a part of it.</summary>
    private const double Spread = 0.85;

    public IEnumerable<Standing> InGroup(RankedEvent ranking, int league, int group, int seats, int now)
    {
        var stagesPerDay = StagesPerDayByLeague[Math.Clamp(league, 1, StagesPerDayByLeague.Count) - 1];
        return Seat(ranking, Mix(Mix(Mix(1, ranking.Id), league), group), seats, stagesPerDay, now);
    }

    public IEnumerable<Standing> InExtraRanking(RankedEvent ranking, int seats, int now) =>
        Seat(ranking, Mix(Mix(2, ranking.Id), 0), seats, StagesPerDayInExtraRanking, now);

    /// <summary>Stirs a value into a seed, in the same way on every machine.</summary>
    private static ulong Mix(ulong seed, int value)
    {
        var mixed = (seed ^ (uint)value) * 0x9E3779B97F4A7C15;
        mixed = (mixed ^ (mixed >> 32)) * 0xD6E8FEB86659FD93;
        return mixed ^ (mixed >> 32);
    }

    /// <summary>From 0 to just below 1.</summary>
    private static double Roll(ulong seed, int value) => (Mix(seed, value) >> 11) / (double)(1UL << 53);

    /// <summary>A rival sits down to play at some time in some of the day's hours, and clears a few stages.</summary>
    private static int CountPoints(RankedEvent ranking, ulong seed, double pointsPerDay, int now)
    {
        var seconds = Math.Min(now, ranking.FinishedAt) - ranking.StartedAt;
        var points = 0.0;
        for (var sitting = 0; sitting * SittingSeconds < seconds; sitting++)
        {
            var dice = Mix(seed, sitting);
            if (Roll(dice, 0) < ChanceOfPlaying && (sitting + Roll(dice, 1)) * SittingSeconds <= seconds)
            {
                points += (0.4 + (1.2 * Roll(dice, 2))) * pointsPerDay / (SittingsInDay * ChanceOfPlaying);
            }
        }

        return (int)points;
    }

    private IEnumerable<Standing> Seat(RankedEvent ranking, ulong seed, int seats, double stagesPerDay, int now)
    {
        // A goal that nobody has measured: one may join after about three stages.
        var pointsPerDay = stagesPerDay * PointsPerStage.GetValueOrDefault(ranking.GoalType, ranking.GoalCount / 3.0);
        return Roster.OrderBy(rival => Mix(seed, rival.Id)).Take(seats).Select((rival, seat) =>
        {
            // Steps of the golden ratio spread any number of seats evenly: no group is all slow or all keen.
            var keenness = 1 + (Spread * ((2 * ((Roll(seed, 0) + (seat * 0.618034)) % 1)) - 1));
            var points = CountPoints(ranking, Mix(seed, ~seat), pointsPerDay * keenness, now);
            return new Standing(rival.Id, rival.Name, rival.Icon, FrameUntil: 0, ranking.GoalCount + points);
        });
    }

    public sealed record Rival(int Id, string Name, int Icon);
}
