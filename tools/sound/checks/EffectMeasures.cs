namespace Brindlecourt.Sound;

/// <summary>Judges an effect by numbers: whether it comes at once, does not hiss, and is heard over the music of a puzzle.</summary>
public static class EffectMeasures
{
    /// <summary>Octaves overlap by half, so that no note falls between two.</summary>
    private static readonly double[] _halfOctaves = [.. Enumerable.Range(0, 13).Select(half => 88 * Math.Pow(2, half / 2.0))];

    /// <summary>The level of each octave that puzzle music keeps under nine tenths of the time, in dB.</summary>
    private static readonly double[] _music = [-25, -25, -25, -24, -23, -25, -27, -31, -32, -36, -39];

    public static IEnumerable<Measure> Of(Effect effect, Recording recording)
    {
        yield return new Measure("start in ms", StartOf(recording), 0, 5, "Take a shorter 'attack' for one of the layers.");

        var (levels, treble) = Look(recording);
        yield return new Measure("share above 4 kHz in dB", treble, double.NegativeInfinity, -12, "Lower the 'band' of the noise.");

        // Big events fill two octaves, a small touch may be modest.
        var above = levels.Zip(_music, (level, music) => level - music).ToList();
        var heard = effect.Loud >= -16 ? InTwo(above) : above.Max();
        yield return new Measure("level over the music in dB", heard, effect.Loud <= -21 ? 3 : 6, 40, "Add a spark at 1 to 4 kHz, not more level.");
        yield return new Measure("peak in dB", MusicMeasures.PeakOf(recording), double.NegativeInfinity, -1, "Make it softer or longer.");
    }

    /// <summary>The loudest level that each octave reaches, or stays under for so much of the time.</summary>
    public static double[] OctavesOf(Recording recording, double share)
    {
        var spectrum = new Spectrum();
        var halves = new double[_halfOctaves.Length - 1];
        var frames = new List<double[]>();
        for (var start = 0; start < recording.Length; start += Spectrum.Frame / 4)
        {
            spectrum.Measure(recording, start, _halfOctaves, halves);
            frames.Add([.. halves.Zip(halves.Skip(1), (low, high) => low + high)]);
        }

        return [.. Enumerable.Range(0, frames[0].Length)
            .Select(octave => Decibel.FromPower(frames.Select(frame => frame[octave]).Order().ElementAt((int)(share * (frames.Count - 1)))))];
    }

    /// <summary>What two octaves that do not overlap have both.</summary>
    private static double InTwo(List<double> octaves) =>
        octaves.Index().SelectMany(one => octaves.Skip(one.Index + 2).Select(other => Math.Min(one.Item, other))).Max();

    private static double StartOf(Recording recording)
    {
        var heard = Decibel.ToFactor(MusicMeasures.PeakOf(recording) - 40);
        return recording.Channels.Min(channel => (uint)Array.FindIndex(channel, sample => Math.Abs(sample) > heard)) * 1000.0 / Recording.Rate;
    }

    private static (double[] Octaves, double Treble) Look(Recording recording)
    {
        var (spectrum, halves, sums) = (new Spectrum(), new double[2], new double[2]);
        for (var start = 0; start < recording.Length; start += Spectrum.Frame)
        {
            spectrum.Measure(recording, start, [0, 4000, Recording.Rate / 2], halves);
            (sums[0], sums[1]) = (sums[0] + halves[0], sums[1] + halves[1]);
        }

        return (OctavesOf(recording, 1), Decibel.FromPower(sums[1] / sums.Sum()));
    }
}
