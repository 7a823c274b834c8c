namespace Brindlecourt.Sound;

/// <summary>The part of the spectrum that a noise fills, in Hz.</summary>
public readonly record struct Band(double Low, double High)
{
    /// <summary>The band on its way to another one, by equal steps for the ear.</summary>
    public Band Towards(Band other, double progress) => new(
        Low * Math.Pow(other.Low / Low, progress),
        High * Math.Pow(other.High / High, progress));

    public Band Shifted(double semitones)
    {
        var factor = Math.Pow(2, semitones / 12);
        return new Band(Low * factor, High * factor);
    }
}
