namespace Brindlecourt.Sound;

internal static class Decibel
{
    public static double ToFactor(double decibel) => Math.Pow(10, decibel / 20);

    public static double FromFactor(double factor) => 20 * Math.Log10(Math.Max(factor, 1e-9));

    public static double FromPower(double power) => 10 * Math.Log10(Math.Max(power, 1e-18));

    /// <summary>What is left after each of so many steps, when 60 dB are lost over all of them.</summary>
    public static double FallPerStep(double steps) => Math.Pow(10, -3 / Math.Max(steps, 1e-3));
}
