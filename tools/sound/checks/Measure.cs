using System.Globalization;

namespace Brindlecourt.Sound;

/// <summary>A figure of a recording, between which values it is good, and what to do if it is not.</summary>
public sealed record Measure(string Name, double Value, double Lowest, double Highest, string Advice)
{
    public bool IsGood => Value >= Lowest && Value <= Highest;

    public override string ToString() => string.Create(
        CultureInfo.InvariantCulture,
        $"{Name} is {Value:0.0###}, good is {Lowest:0.0###} to {Highest:0.0###}");
}
