namespace Brindlecourt.Sound;

/// <summary>A note of the whole piece. Places and lengths are in beats.</summary>
public sealed record ScoreNote(ScoreVoice Voice, ScoreToneKind Kind, int Pitch, double Start, int Line)
{
    public double Beats { get; set; }

    public double End => Start + Beats;

    public bool IsShort { get; init; }

    /// <summary>How much harder than usual it is played, in dB.</summary>
    public double Accent { get; init; }

    public required Chord Chord { get; init; }
}
