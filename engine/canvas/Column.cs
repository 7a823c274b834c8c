namespace Brindlecourt.Engine;

/// <summary>One below the other, from the top down.</summary>
public sealed class Column : LayoutGroup
{
    protected override int Columns => 1;
}
