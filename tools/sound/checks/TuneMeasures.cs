namespace Brindlecourt.Sound;

/// <summary>
/// Judges a tune by its notes: whether it can be sung, and whether it still has something to say when it is heard for the fiftieth
/// time. For writers only: a lullaby may repeat itself, and the house tune leaps.
/// </summary>
public static class TuneMeasures
{
    /// <summary>After a rest of so many beats the tune begins anew.</summary>
    private const double Breath = 1.5;

    private const int Step = 2;
    private const int Fourth = 5;

    public static IEnumerable<Measure> Of(Score score)
    {
        var bars = TuneOf(score);
        var notes = bars.SelectMany(bar => bar).ToList();
        var intervals = notes.Zip(notes.Skip(1))
            .Where(pair => pair.First.Voice == pair.Second.Voice && pair.Second.Start - pair.First.End < Breath)
            .Select(pair => Math.Abs(pair.Second.Pitch - pair.First.Pitch))
            .Where(interval => interval > 0).ToList();
        const string FillUp = "Fill up a leap.";
        yield return new Measure("steps of the tune in %", ShareIn(intervals, interval => interval <= Step), 45, 100, FillUp);
        yield return new Measure("leaps of a fourth or more in %", ShareIn(intervals, interval => interval >= Fourth), 0, 30, FillUp);

        var sung = bars.Where(bar => bar.Count > 0).ToList();
        var different = sung.DistinctBy(bar => string.Join(' ', bar.Select(note => $"{note.Start % score.Meter} {note.Pitch}"))).ToHashSet();
        yield return new Measure("different bars in %", ShareIn(sung, different.Contains), 65, 100, "Vary what returns.");
        var rhythms = sung.GroupBy(bar => string.Join(' ', bar.Select(note => note.Start % score.Meter)));
        var usual = rhythms.MaxBy(group => group.Count())!.ToHashSet();
        yield return new Measure("bars with the same rhythm in %", ShareIn(sung, usual.Contains), 0, 42, "Vary the rhythm.");
    }

    /// <summary>For each bar the notes of the loudest voice that has a line of its own there.</summary>
    private static List<List<ScoreNote>> TuneOf(Score score)
    {
        var bars = Enumerable.Range(0, score.Bars).Select(_ => new List<ScoreNote>()).ToList();
        foreach (var voice in score.Voices.OrderByDescending(voice => voice.Level))
        {
            var written = Performance.Of(score, voice).Where(note => note.Kind == ScoreToneKind.Written)
                .ToLookup(note => (int)(note.Start / score.Meter));
            foreach (var (i, bar) in bars.Index().Where(entry => entry.Item.Count == 0))
            {
                bar.AddRange(written[i]);
            }
        }

        return bars;
    }

    private static double ShareIn<T>(List<T> all, Func<T, bool> isMeant) => 100.0 * all.Count(isMeant) / Math.Max(all.Count, 1);
}
