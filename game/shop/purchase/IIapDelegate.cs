namespace Brindlecourt;

/// <summary>What differs from one kind of store to another: its receipts, and the server's calls for them.</summary>
public interface IIapDelegate
{
    void OnInitialized(IapManager iapManager);

    bool IsPendingPurchase(StoreOrder order);

    /// <param name="iapManager">Holds the orders that wait.</param>
    /// <param name="verifyingOrders">Those in the request, by the id that the server will answer with.</param>
    ApiRequest CreateVerifyApi(IapManager iapManager, out Dictionary<string, StoreOrder> verifyingOrders);

    /// <summary>Answers the valid orders, and closes those that the server has refused or knows already.</summary>
    Dictionary<string, StoreOrder> RemoveInvalidOrders(ApiRequest request, Dictionary<string, StoreOrder> verifyingOrders);

    ApiRequest CreatePurchaseApi(string orderId);
}
