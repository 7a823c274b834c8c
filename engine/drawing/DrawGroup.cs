namespace Brindlecourt.Engine;

/// <summary>An object whose tree is drawn as one: nothing from outside comes between its parts.</summary>
public abstract class DrawGroup : Behaviour
{
    [FromTemplate] private string _sortingLayer = "Default";
    [FromTemplate] private int _sortingOrder;

    public string SortingLayer
    {
        get => _sortingLayer;
        set
        {
            _ = SortingPlace.LayerOf(value);
            _sortingLayer = value;
        }
    }

    public int SortingOrder
    {
        get => _sortingOrder;
        set => _sortingOrder = value;
    }

    internal SortingPlace SortingPlace => new(SortingPlace.LayerOf(_sortingLayer), _sortingOrder);

    internal DrawSorter Sorter { get; } = new();
}
