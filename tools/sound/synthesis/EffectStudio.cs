namespace Brindlecourt.Sound;

/// <summary>Records effects.</summary>
public static class EffectStudio
{
    /// <summary>How long the last note and its echo may ring, in seconds.</summary>
    private const double Tail = 3;

    private const double SilenceBelowPeak = -66;

    /// <summary>One recording for each choice.</summary>
    public static IReadOnlyList<Recording> Record(Effect effect) =>
        [.. effect.Choices.Select((shift, number) => Record(effect, shift + effect.Shift, new Dice(effect.Name, number)))];

    private static Recording Record(Effect effect, double shift, Dice dice)
    {
        var recording = new Recording((int)((effect.Layers.Max(strikes => strikes.LastStart) + Tail) * Recording.Rate));
        for (var i = 0; i < effect.Layers.Count; i++)
        {
            Play(effect.Layers[i], shift, dice.For(i), recording);
        }

        if (effect.Room is { } room)
        {
            var echo = new Recording(recording.Length);
            echo.Add(recording, 1);
            Room.ForEffects().Echo(echo);
            recording.Add(echo, Decibel.ToFactor(room));
        }

        Master.Finish(recording);
        recording.Scale(Decibel.ToFactor(effect.Loud - Loudness.Loudest(recording)));
        return WithoutSilence(recording);
    }

    private static void Play(Strikes strikes, double shift, Dice dice, Recording target)
    {
        var instrument = strikes.Instrument;
        if (instrument is { IsPlayed: false, Layers: [{ IsNoise: true } noise] })
        {
            // The effect's own noise moves with it, that of a played instrument stays what it is.
            instrument = instrument with { Layers = [noise with { Shift = noise.Shift + shift }] };
        }

        var length = double.IsInfinity(strikes.Length) ? int.MaxValue : (int)(strikes.Length * Recording.Rate);
        for (var i = 0; i < strikes.Count; i++)
        {
            var start = (int)((strikes.At + (i * strikes.Every)) * Recording.Rate);
            instrument.Play(
                new Strike(strikes.Pitches[i % strikes.Pitches.Count] + shift, start, length)
                {
                    Gain = strikes.Gain + (i * strikes.Fade),
                    Pan = strikes.Pan,
                    Dice = dice.For(i),
                },
                target);
        }
    }

    private static Recording WithoutSilence(Recording recording)
    {
        var peak = recording.Channels.Max(channel => channel.Max(Math.Abs));
        var silence = peak * Decibel.ToFactor(SilenceBelowPeak);
        var last = recording.Channels.Max(channel => Array.FindLastIndex(channel, sample => Math.Abs(sample) > silence));
        var length = Math.Max(last, 0) + 1;
        var cut = new Recording(length);
        var fade = Math.Min(length, Recording.Rate / 100);
        for (var i = 0; i < length; i++)
        {
            var gain = Math.Min(1f, (length - i) / (float)fade);
            cut.Left[i] = recording.Left[i] * gain;
            cut.Right[i] = recording.Right[i] * gain;
        }

        return cut;
    }
}
