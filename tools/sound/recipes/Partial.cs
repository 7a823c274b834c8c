namespace Brindlecourt.Sound;

/// <summary>One sine of a tone.</summary>
/// <param name="Ratio">Its frequency against the note's.</param>
/// <param name="Gain">In dB.</param>
/// <param name="Fade">Its decay against that of the whole tone.</param>
public readonly record struct Partial(double Ratio, double Gain, double Fade = 1);
