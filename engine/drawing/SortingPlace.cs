namespace Brindlecourt.Engine;

/// <summary>Where something is drawn between the others: by layer, then by order; among equals the later one is on top.</summary>
public readonly record struct SortingPlace(SortingLayer Layer, int Order) : IComparable<SortingPlace>
{
    public int CompareTo(SortingPlace other) => Layer != other.Layer ? (int)Layer - (int)other.Layer : Order.CompareTo(other.Order);
}
