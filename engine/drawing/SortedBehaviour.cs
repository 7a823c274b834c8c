namespace Brindlecourt.Engine;

/// <summary>Something that has its place in the order in which the world is drawn.</summary>
public abstract class SortedBehaviour : Behaviour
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
}
