namespace Brindlecourt.Engine;

/// <summary>An object whose tree is drawn as one: nothing from outside comes between its parts.</summary>
public abstract class DrawGroup : SortedBehaviour
{
    internal DrawSorter Sorter { get; } = new();
}
