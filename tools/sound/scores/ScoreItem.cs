namespace Brindlecourt.Sound;

/// <summary>What a voice does for some beats: strike notes, rest, or let the last ones sound on.</summary>
public sealed record ScoreItem(double Beats)
{
    /// <summary>None is a rest.</summary>
    public IReadOnlyList<ScoreTone> Tones { get; init; } = [];

    public bool IsProlonging { get; init; }

    /// <summary>Notes that sound already are held instead of struck again.</summary>
    public bool KeepsShared { get; init; }

    public bool IsShort { get; init; }

    public int Loudness { get; init; }
}
