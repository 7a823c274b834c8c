namespace Brindlecourt;

/// <summary>The orders whose goods are in this save. The store may hand one over again; it is never granted again.</summary>
public sealed class PurchaseDataAccessor
{
    private readonly KeySetDataObject _grantedOrders = new(UserDataKey.PURCHASE_GRANTED_ORDERS);
    private readonly KeySetDataObject _unrecordedOrders = new(UserDataKey.PURCHASE_UNRECORDED_ORDERS);

    /// <summary>As far as the store may hand them over again.</summary>
    public IReadOnlyCollection<string> GrantedOrders => _grantedOrders.Keys;

    /// <summary>Granted, but the game server has not heard of it yet.</summary>
    public IReadOnlyCollection<string> UnrecordedOrders => _unrecordedOrders.Keys;

    public bool IsGranted(string orderId) => _grantedOrders.Contains(orderId);

    public void MarkGranted(string orderId) => SaveFileCache.SaveTogether(() =>
    {
        _grantedOrders.Add(orderId);
        _unrecordedOrders.Add(orderId);
    });

    public void MarkRecorded(string orderId) => _unrecordedOrders.Remove([orderId]);

    /// <summary>For an order that cannot come again: the store has closed it, and the server has recorded it.</summary>
    public void Forget(string orderId) => _grantedOrders.Remove([orderId]);
}
