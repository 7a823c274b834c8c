namespace Brindlecourt.Sound;

/// <summary>Judges a tune by its notes: whether it can be sung, and whether it still says something when it is heard for the twentieth time.</summary>
public static class TuneMeasures
{
    /// <summary>A breath of so many beats begins a new line.</summary>
    private const double Breath = 1.5;

    public static IEnumerable<Measure> Of(Score score)
    {
        var bars = TuneOf(score);
        var sung = bars.Where(bar => bar.Count > 0).ToList();
        var steps = bars.SelectMany(bar => bar).ToList();
        var intervals = steps.Zip(steps.Skip(1))
            .Where(pair => pair.First.Voice == pair.Second.Voice && pair.Second.Start - pair.First.End < Breath)
            .Select(pair => Math.Abs(pair.Second.Pitch - pair.First.Pitch)).Where(interval => interval > 0).ToList();
        yield return new Measure("steps of the tune in %", ShareOf(intervals.Count(interval => interval <= 2), intervals.Count), 60, 100, "Fill up a leap.");
        yield return new Measure("leaps of a fourth or more in %", ShareOf(intervals.Count(interval => interval >= 5), intervals.Count), 0, 25, "Fill up a leap.");
        yield return new Measure("different bars in %", ShareOf(sung.Select(bar => Spell(bar, score.Meter, withPitch: true)).Distinct().Count(), sung.Count), 70, 100, "Vary what returns.");
        yield return new Measure("most frequent rhythm in %", ShareOf(sung.CountBy(bar => Spell(bar, score.Meter, withPitch: false)).Max(entry => entry.Value), sung.Count), 0, 30, "Vary the rhythm.");
    }

    /// <summary>The notes of each bar that the loudest voice with a line of its own plays.</summary>
    private static List<List<ScoreNote>> TuneOf(Score score)
    {
        var bars = Enumerable.Range(0, score.Bars).Select(_ => new List<ScoreNote>()).ToList();
        foreach (var voice in score.Voices.OrderByDescending(voice => voice.Level))
        {
            var notes = Performance.Of(score, voice).Where(note => note.Kind == ScoreToneKind.Written).ToLookup(note => (int)(note.Start / score.Meter));
            foreach (var (i, bar) in bars.Index().Where(entry => entry.Item.Count == 0))
            {
                bar.AddRange(notes[i]);
            }
        }

        return bars;
    }

    private static string Spell(List<ScoreNote> bar, int meter, bool withPitch) =>
        string.Join(' ', bar.Select(note => $"{note.Start % meter:0.##}:{note.Beats:0.##}{(withPitch ? note.Pitch : "")}"));

    private static double ShareOf(int part, int whole) => 100.0 * part / Math.Max(whole, 1);
}
