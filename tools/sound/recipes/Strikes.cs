namespace Brindlecourt.Sound;

/// <summary>What an effect plays on one instrument: notes one after another. Times are in seconds.</summary>
public sealed record Strikes
{
    public Instrument Instrument { get; init; } = null!;

    public IReadOnlyList<double> Pitches { get; init; } = [Pitch.C4];

    /// <summary>How often the row of notes is played.</summary>
    public int Times { get; init; } = 1;

    public double Every { get; init; }

    /// <summary>What each note has more than the one before it, in dB.</summary>
    public double Fade { get; init; }

    public double At { get; init; }

    /// <summary>How long a note is held. Without it the note rings until it has died away.</summary>
    public double Length { get; init; } = double.PositiveInfinity;

    public int Count => Times * Pitches.Count;

    public double LastStart => At + ((Count - 1) * Every);

    public double Gain { get; init; }

    public double Pan { get; init; }
}
