namespace Brindlecourt.Sound;

/// <summary>Judges an effect: whether it comes at once, does not hiss, and is heard over the music of a puzzle.</summary>
public static class EffectMeasures
{
    private const double BigEvent = -16;
    private const double SmallTouch = -21;

    /// <summary>Octaves overlap by half, so that no note falls between two.</summary>
    private static readonly double[] _halfOctaves = [.. Enumerable.Range(0, 13).Select(half => 88 * Math.Pow(2, half / 2.0))];

    /// <summary>The level of each octave that the music of the trays keeps under nine tenths of the time, in dB.</summary>
    private static readonly double[] _puzzleMusic = [-25, -25, -25, -24, -24, -24, -27, -31, -32, -35, -38];

    /// <summary>The same for the rooms, where it is louder.</summary>
    private static readonly double[] _roomMusic = [-24, -24, -23, -22, -21, -22, -25, -29, -31, -33, -37];

    public static IEnumerable<Measure> Of(Effect effect, Recording recording)
    {
        yield return new Measure("start in ms", StartOf(recording), 0, 5, "Take a shorter 'attack' for one of the layers.");
        yield return new Measure("share above 4 kHz in dB", TrebleOf(recording), -99, -12, "Lower the 'band' of the noise.");

        // A big event fills two octaves, a small touch may be modest.
        var music = Path.GetFileName(effect.File) == "home.sound" ? _roomMusic : _puzzleMusic;
        var above = OctavesOf(recording, 1).Zip(music, (level, octave) => level - octave).ToList();
        yield return new Measure(
            "level over the music in dB",
            effect.Loud >= BigEvent ? InTwo(above) : above.Max(),
            effect.Loud <= SmallTouch ? 3 : 6,
            99,
            "Add a spark at 1 to 4 kHz, not more level.");

        // What repeats is short, and then a pure tone is a beep.
        if (recording.Length < Recording.Rate)
        {
            yield return new Measure("share of the strongest line in %", 100 * LineOf(recording), 0, 85, "Add wood, a string or a click.");
        }

        yield return new Measure("peak in dB", MusicMeasures.PeakOf(recording), -99, -1, "Make it softer or longer.");
    }

    /// <summary>The level in dB that each octave keeps under for this share of the time.</summary>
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

        var place = (int)(share * (frames.Count - 1));
        return [.. Enumerable.Range(0, halves.Length - 1)
            .Select(octave => Decibel.FromPower(frames.Select(frame => frame[octave]).Order().ElementAt(place)))];
    }

    /// <summary>What two octaves that do not overlap have both.</summary>
    private static double InTwo(List<double> octaves) =>
        octaves.Index().SelectMany(one => octaves.Skip(one.Index + 2).Select(other => Math.Min(one.Item, other))).Max();

    private static double StartOf(Recording recording)
    {
        var heard = Decibel.ToFactor(MusicMeasures.PeakOf(recording) - 40);
        var first = recording.Channels.Select(channel => Array.FindIndex(channel, sample => Math.Abs(sample) > heard));
        return first.Where(index => index >= 0).DefaultIfEmpty(recording.Length).Min() * 1000.0 / Recording.Rate;
    }

    private static double LineOf(Recording recording)
    {
        const double Width = 47;
        var edges = Enumerable.Range(0, 256).Select(i => i * Width).ToArray();
        var (spectrum, bands) = (new Spectrum(), new double[edges.Length - 1]);
        var (line, all) = (0.0, 0.0);
        for (var start = 0; start < recording.Length; start += Spectrum.Frame / 2)
        {
            spectrum.Measure(recording, start, edges, bands);
            line += Enumerable.Range(1, bands.Length - 2).Max(i => bands[i - 1] + bands[i] + bands[i + 1]);
            all += bands.Sum();
        }

        return line / all;
    }

    private static double TrebleOf(Recording recording)
    {
        var (spectrum, halves) = (new Spectrum(), new double[2]);
        var (low, high) = (0.0, 0.0);
        for (var start = 0; start < recording.Length; start += Spectrum.Frame)
        {
            spectrum.Measure(recording, start, [0, 4000, Recording.Rate / 2], halves);
            (low, high) = (low + halves[0], high + halves[1]);
        }

        return Decibel.FromPower(high / (low + high));
    }
}
