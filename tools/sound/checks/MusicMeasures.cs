/*
 * Compares a score and its rendered loop with fixed ranges and yields a Measure for each figure.
 * Of is an iterator, so the work is done while the caller enumerates. It draws on SharesOf for the
 * balance of the frequency bands, on LevelsOf for the sections, and on PeakOf and SeamOf for
 * single samples. Loudness is judged relative to the score's own target.
 */
namespace Brindlecourt.Sound;

/// <summary>Judges a piece of music: whether it is full but not muddy, even in its levels, and closes as a loop.</summary>
public static class MusicMeasures
{
    /// <summary>How many samples on either side of the seam tell what is usual there.</summary>
    private const int Near = 8;

    /// <summary>
    /// Neighbours bound a band, so seven edges make the six bands of _shares; the two tables must
    /// change together.
    /// </summary>
    private static readonly double[] _edges = [40, 150, 400, 1000, 2000, 4000, 8000];

    /// <summary>Where each band should lie against the whole, in dB.</summary>
    private static readonly (double Lowest, double Highest)[] _shares =
        [(-12, -5), (-6, -4), (-6, -3), (-15, -8), (-23, -14), (-34, -21)];

    public static IEnumerable<Measure> Of(Score score, Recording loop)
    {
        yield return new Measure("length in s", score.Seconds, 45, 90, "Add or leave out a section.");

        foreach (var (i, share) in SharesOf(loop).Index())
        {
            var advice = i < 3 ? "Thin out or fill up the chords below C4." : "Take other instruments, not more treble.";
            var (lowest, highest) = _shares[i];
            yield return new Measure($"{_edges[i]}-{_edges[i + 1]} Hz in dB", share, lowest, highest, advice);
        }

        const string Jumps = "Find the voice that jumps, section by section.";
        var levels = Loudness.OverThreeSeconds(loop).ToList();
        yield return new Measure("softest 3 s in dB off the target", levels.Min() - score.Loud, -5, 5, Jumps);
        yield return new Measure("loudest 3 s in dB off the target", levels.Max() - score.Loud, -5, 5, Jumps);
        foreach (var (name, level) in LevelsOf(score, loop))
        {
            yield return new Measure($"section {name} in dB off the target", level - score.Loud, -3, 3, "Give it a 'gain'.");
        }

        yield return new Measure("peak in dB", PeakOf(loop), -99, -3, Jumps);
        // A wave that swings evenly about zero averages close to 0; the channel that is further
        // off counts.
        var mean = loop.Channels.Max(channel => Math.Abs(channel.Average()));
        yield return new Measure("mean", mean, 0, 0.0005, "Filter out the constant.");
        yield return new Measure("step at the seam", SeamOf(loop), 0, 3, "A filter did not know the end of the loop.");
    }

    internal static double PeakOf(Recording recording) =>
        Decibel.FromFactor(recording.Channels.Max(channel => channel.Max(Math.Abs)));

    private static IEnumerable<double> SharesOf(Recording loop)
    {
        var spectrum = new Spectrum();
        var (sums, bands) = (new double[_shares.Length], new double[_shares.Length]);
        for (var start = 0; start < loop.Length; start += Spectrum.Frame)
        {
            // Measure overwrites the bands and fills a frame that runs past the end with zeros, so
            // each result must be added up before the next frame.
            spectrum.Measure(loop, start, _edges, bands);
            for (var i = 0; i < bands.Length; i++)
            {
                sums[i] += bands[i];
            }
        }

        // The whole is the sum of these bands, not of the full spectrum, so power outside 40 to
        // 8000 Hz does not shift the shares.
        return sums.Select(sum => Decibel.FromPower(sum / sums.Sum()));
    }

    private static IEnumerable<(string Section, double Level)> LevelsOf(Score score, Recording loop)
    {
        var (bar, start) = (0, 0);
        foreach (var section in score.Sections)
        {
            bar += section.Bars;
            // Reckoned from the start of the score, not from the previous end, so that cut
            // fractions of a sample do not pile up.
            var end = Math.Min((int)(score.ToSeconds(bar * score.Meter) * Recording.Rate), loop.Length);
            yield return (section.Name, Loudness.WhileSounding(loop.Part(start, end)));
            start = end;
        }
    }

    /// <summary>The step from the last to the first sample, against the usual step around it.</summary>
    private static double SeamOf(Recording loop) => loop.Channels.Max(channel =>
    {
        var around = channel.TakeLast(Near).Concat(channel.Take(Near)).ToList();
        // 8 + 8 samples make 15 steps, and the one at index 7 leads from the last sample to the
        // first.
        var steps = around.Zip(around.Skip(1), (one, next) => Math.Abs(next - one)).ToList();
        // With 14 steps of 0.01 and a seam of 0.05 the average is 0.0127 and the result about 3.9,
        // above the 3 allowed. The floor of 1e-5 avoids a division by zero in silence.
        return steps[Near - 1] / Math.Max(steps.Average(), 1e-5);
    });
}
