namespace Brindlecourt;

/// <summary>Something in a room that answers a tap.</summary>
public interface IRoomClickable
{
    /// <summary>Of several under the finger, the one with the highest order is meant.</summary>
    int SortingOrder { get; }
}
