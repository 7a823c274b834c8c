namespace Brindlecourt.Engine;

/// <summary>Row by row, each with the same number of places.</summary>
public sealed class Grid : LayoutGroup
{
    [FromTemplate] private int _perRow = 3;

    public int PerRow
    {
        get => _perRow;
        set => _perRow = value;
    }

    protected override int Columns => _perRow;
}
