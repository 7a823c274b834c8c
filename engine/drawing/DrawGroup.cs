namespace Brindlecourt.Engine;

/// <summary>An object whose tree is drawn as one: nothing from outside comes between its parts.</summary>
public abstract class DrawGroup : Behaviour
{
    [FromTemplate] private SortingLayer _sortingLayer;
    [FromTemplate] private int _sortingOrder;

    public SortingLayer SortingLayer
    {
        get => _sortingLayer;
        set => _sortingLayer = value;
    }

    public int SortingOrder
    {
        get => _sortingOrder;
        set => _sortingOrder = value;
    }

    internal SortingPlace SortingPlace => new(_sortingLayer, _sortingOrder);

    internal DrawSorter Sorter { get; } = new();
}
