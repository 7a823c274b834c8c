namespace Brindlecourt.Sound;

/// <summary>
/// One source of an instrument or effect: a tone, which is a sum of sines, or a band of noise. Times are in seconds.
/// </summary>
public sealed record Layer
{
    public bool IsNoise { get; init; }

    public IReadOnlyList<Partial> Partials { get; init; } = [new Partial(1, 0)];

    public Band Band { get; init; }

    public Band BandAfterGlide { get; init; }

    public double Attack { get; init; } = 0.001;

    /// <summary>The time to fall by 60 dB.</summary>
    public double Decay { get; init; }

    /// <summary>Where the fall stops, in dB. A note without it dies away.</summary>
    public double? Sustain { get; init; }

    /// <summary>The time to fall by 60 dB after the note's end.</summary>
    public double Release { get; init; } = 0.1;

    /// <summary>How much sooner a higher note dies.</summary>
    public double Track { get; init; }

    /// <summary>How much sooner a higher partial dies.</summary>
    public double Damp { get; init; } = 0.7;

    /// <summary>Semitones beside the note, gone over from the first to the last within the glide.</summary>
    public (double From, double To) Bend { get; init; }

    public double Glide { get; init; }

    public (double Hertz, double Cents, double Delay) Vibrato { get; init; }

    public (int Count, double Cents) Copies { get; init; } = (1, 0);

    /// <summary>Resonances that stay in place while the notes move.</summary>
    public IReadOnlyList<(double Hertz, double Gain)> Body { get; init; } = [];

    /// <summary>How much later upper partials arrive.</summary>
    public double Bloom { get; init; }

    public double Gain { get; init; }

    public double Pan { get; init; }

    public double Shift { get; init; }

    /// <summary>A held layer sounds until its note ends.</summary>
    public bool IsHeld => Sustain != null;
}
