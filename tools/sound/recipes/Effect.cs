namespace Brindlecourt.Sound;

/// <summary>A short sound of the game.</summary>
/// <param name="Source">The text that decides how it sounds, with that of its instruments.</param>
public sealed record Effect(string Name, string File, int Line, string Source)
{
    /// <summary>The level of its loudest tenth of a second, in LUFS.</summary>
    public double Loud { get; init; }

    /// <summary>The echo in dB; without it the sound is dry.</summary>
    public double? Room { get; init; }

    /// <summary>Semitones by which the whole sound is moved.</summary>
    public double Shift { get; init; }

    /// <summary>One variant for each entry, moved by so many semitones.</summary>
    public IReadOnlyList<double> Choices { get; init; } = [0];

    public IReadOnlyList<Strikes> Layers { get; init; } = [];
}
