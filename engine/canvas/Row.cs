namespace Brindlecourt.Engine;

/// <summary>Side by side, from left to right.</summary>
public sealed class Row : LayoutGroup
{
    protected override int Columns => int.MaxValue;
}
