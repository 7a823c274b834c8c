namespace Brindlecourt.Engine;

/// <summary>Where something is drawn between the others: by layer, then by order; among equals the later one is on top.</summary>
public readonly record struct SortingPlace(int Layer, int Order) : IComparable<SortingPlace>
{
    /// <summary>From back to front.</summary>
    private static readonly string[] LayerNames = ["Default", "UI"];

    public static int LayerOf(string name) => Array.IndexOf(LayerNames, name) is >= 0 and var layer
        ? layer
        : throw new ArgumentException($"There is no sorting layer '{name}'. Known are {string.Join(", ", LayerNames)}.", nameof(name));

    public static string NameOf(int layer) => LayerNames[layer];

    public int CompareTo(SortingPlace other) => Layer != other.Layer ? Layer.CompareTo(other.Layer) : Order.CompareTo(other.Order);
}
