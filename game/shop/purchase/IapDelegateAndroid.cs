/*
 * Turns waiting orders into a verify request and sorts the server's answers. CreateVerifyApi fills
 * the dictionary by which RemoveInvalidOrders later finds each order again, so both must work on
 * the same one. Only orders found valid are returned for the purchase call.
 */
using System.Text.Json.Nodes;
using Android = Brindlecourt.ApiSchema.VerifyPurchase.Android;

namespace Brindlecourt;

/// <summary>Receipts and calls in the form of the Android store, which the desktop's <see cref="Store"/> keeps.</summary>
public sealed class IapDelegateAndroid(Store store) : IIapDelegate
{
    public void OnInitialized(IapManager iapManager) => store.PurchaseDeferred += iapManager.OnPendingPurchase;

    public bool IsPendingPurchase(StoreOrder order) => store.IsDeferred(order);

    public ApiRequest CreateVerifyApi(IapManager iapManager, out Dictionary<string, StoreOrder> verifyingOrders)
    {
        verifyingOrders = [];
        var orders = new List<Android.Order>();
        foreach (var order in iapManager.OrderToVerify.Values)
        {
            // The receipt is JSON within JSON: its Payload is a text holding json and signature,
            // and json is again a text, holding orderId. Each level is parsed by itself, and the
            // inner text goes out as it was read, next to its signature.
            var payload = ReadText(order.Receipt, "Payload");
            var purchase = ReadText(payload, "json");
            orders.Add(new() { order = purchase, signature = ReadText(payload, "signature"), currency_code = order.Product.CurrencyCode });
            verifyingOrders[ReadText(purchase, "orderId")] = order;
        }

        return ApiRequest.Create(Api.ApiType.VerifyPurchaseAndroid, new Android.Request { orders = orders });
    }

    public Dictionary<string, StoreOrder> RemoveInvalidOrders(ApiRequest request, Dictionary<string, StoreOrder> verifyingOrders)
    {
        var validOrders = new Dictionary<string, StoreOrder>();
        foreach (var answer in request.DeserializeResponse<Android.Response>()?.products ?? [])
        {
            // Answers without an id, or with one that was not asked about, are passed over.
            if (answer.order_id is not { } orderId || !verifyingOrders.TryGetValue(orderId, out var order))
            {
                continue;
            }

            if (answer.purchase_state == (int)ApiSchema.VerifyPurchase.PurchaseState.ValidPurchase)
            {
                validOrders[orderId] = order;
            }
            else
            {
                // Confirming closes the order in the store. An order that the server does not
                // mention is neither returned nor confirmed here.
                store.ConfirmPendingPurchase(order);
            }
        }

        return validOrders;
    }

    public ApiRequest CreatePurchaseApi(string orderId) =>
        ApiRequest.Create(Api.ApiType.PurchaseAndroid, new ApiSchema.Purchase.Android.Request { order_id = orderId });

    /// <summary>
    /// Expects a JSON object in which the name holds a text; malformed JSON throws.
    /// </summary>
    private static string ReadText(string json, string name) => (string)JsonNode.Parse(json)![name]!;
}
