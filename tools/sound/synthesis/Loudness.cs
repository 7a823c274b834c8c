namespace Brindlecourt.Sound;

/// <summary>How loud something is for the ear, in LUFS: bass counts less and treble more.</summary>
internal static class Loudness
{
    private const int StepsPerSecond = 50;
    private const int Step = Recording.Rate / StepsPerSecond;

    /// <summary>The level while it sounds: windows of 0.4 s, without those that are 10 dB softer than the rest.</summary>
    public static double WhileSounding(Recording recording)
    {
        var audible = Windows(recording, 0.4).Where(power => power > 1e-7).DefaultIfEmpty(1e-18).ToList();
        var threshold = audible.Average() / 10;
        return FromPower(audible.Where(power => power >= threshold).Average());
    }

    /// <summary>The level of the loudest tenth of a second.</summary>
    public static double Loudest(Recording recording) => FromPower(Windows(recording, 0.1).Max());

    /// <summary>The levels of windows of 3 s: as long as the ear takes to judge.</summary>
    public static IEnumerable<double> OverThreeSeconds(Recording recording) => Windows(recording, 3).Select(FromPower);

    private static double FromPower(double power) => Decibel.FromPower(power) - 0.691;

    /// <summary>The mean power of windows of this length that begin one step apart.</summary>
    private static IEnumerable<double> Windows(Recording recording, double seconds)
    {
        var length = (int)(seconds * StepsPerSecond);
        var sums = new double[Math.Max((recording.Length / Step) + 1, length) + 1];
        foreach (var channel in recording.Channels)
        {
            var shelf = Filter.HighShelf(1681.97, 4);
            var rumble = Filter.HighPass(38.135, 0.5003);
            for (var step = 0; step * Step < channel.Length; step++)
            {
                // A voice rests for whole sections.
                var samples = channel.AsSpan(step * Step, Math.Min(Step, channel.Length - (step * Step)));
                foreach (var sample in samples.ContainsAnyExcept(0f) ? samples : [])
                {
                    var heard = rumble.Next(shelf.Next(sample));
                    sums[step + 1] += heard * heard;
                }
            }
        }

        for (var i = 1; i < sums.Length; i++)
        {
            sums[i] += sums[i - 1];
        }

        return Enumerable.Range(0, sums.Length - length).Select(start => (sums[start + length] - sums[start]) / (length * Step));
    }
}
