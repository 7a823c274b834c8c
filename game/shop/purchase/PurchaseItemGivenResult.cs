namespace Brindlecourt;

/// <summary>What a purchase callback has done about a result.</summary>
public enum PurchaseItemGivenResult
{
    /// <summary>Nothing that concerns the order.</summary>
    Ignorable,
    Failure,

    /// <summary>The goods were given.</summary>
    Success,
}
