namespace Brindlecourt.Engine;

/// <summary>How far the parts of a nine-slice reach in that keep their size, in design pixels.</summary>
public readonly record struct Border(float Left, float Top, float Right, float Bottom)
{
    public bool IsEmpty => this == default;
}
