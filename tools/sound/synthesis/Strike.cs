namespace Brindlecourt.Sound;

/// <summary>One note as an instrument plays it. Times are in samples.</summary>
internal readonly record struct Strike(double Pitch, int Start, int Length)
{
    /// <summary>How much harder than usual the note is played, in dB: a hard note is brighter too.</summary>
    public double Accent { get; init; }

    public double Gain { get; init; }

    public double Pan { get; init; }

    public Dice Dice { get; init; }
}
