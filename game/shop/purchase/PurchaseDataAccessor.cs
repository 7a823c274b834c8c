namespace Brindlecourt;

/// <summary>The orders whose goods are in this save. The store may hand one over again; it is never granted again.</summary>
public sealed class PurchaseDataAccessor
{
    private readonly KeySetDataObject _grantedOrders = new(UserDataKey.PURCHASE_GRANTED_ORDERS);

    public bool IsGranted(string orderId) => _grantedOrders.Contains(orderId);

    public void MarkGranted(string orderId) => _grantedOrders.Add(orderId);

    /// <summary>For an order that cannot come again: the store has closed it, and the server has recorded it.</summary>
    public void Forget(string orderId) => _grantedOrders.Remove([orderId]);
}
