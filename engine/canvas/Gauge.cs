namespace Brindlecourt.Engine;

/// <summary>The way in which an <see cref="Image"/> fills up as its amount grows.</summary>
public enum Gauge
{
    /// <summary>Always whole.</summary>
    None,
    ToRight,
    ToLeft,
    ToTop,
    ToBottom,

    /// <summary>From the top, with the clock.</summary>
    Around,
}
