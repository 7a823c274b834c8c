namespace Brindlecourt.Sound;

/// <summary>A chair in the band: who sits there, how loud, and where.</summary>
public sealed record ScoreVoice(string Name, Instrument Instrument)
{
    /// <summary>Its own loudness while it plays, in LUFS against the other voices.</summary>
    public double Level { get; init; }

    public double Pan { get; init; }

    public double? Room { get; init; }

    /// <summary>The lowest pitch that it takes from a chord.</summary>
    public int? Low { get; init; }
}
