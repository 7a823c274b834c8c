namespace Brindlecourt.Sound;

/// <summary>A piece of music, played in a loop.</summary>
/// <param name="Source">The text that decides how it sounds, with that of its instruments.</param>
public sealed record Score(string Name, string File, int Line, string Source)
{
    public Key Key { get; init; } = Key.Parse("C", "major");

    public int Meter { get; init; } = 4;

    /// <summary>Beats in a minute.</summary>
    public double Tempo { get; init; } = 100;

    /// <summary>Where the second half of a beat begins, in percent.</summary>
    public double Swing { get; init; } = 50;

    /// <summary>In LUFS.</summary>
    public double Loud { get; init; } = -21;

    public IReadOnlyList<ScoreVoice> Voices { get; init; } = [];

    /// <summary>In the order in which they are played.</summary>
    public IReadOnlyList<ScoreSection> Sections { get; init; } = [];

    public int Bars => Sections.Sum(section => section.Bars);

    public double Seconds => ToSeconds(Bars * Meter);

    public double ToSeconds(double beat)
    {
        var (whole, part) = (Math.Floor(beat), beat - Math.Floor(beat));
        var swing = Swing / 100;
        part = part < 0.5 ? part * 2 * swing : swing + ((part - 0.5) * 2 * (1 - swing));
        return (whole + part) * 60 / Tempo;
    }
}
