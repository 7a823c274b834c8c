using System.Text.Json;
using static Brindlecourt.ApiSchema.VerifyPurchase;

namespace Brindlecourt.Server;

/// <summary>Orders of the game's stand-in store. No money is involved.</summary>
internal static class Purchases
{
    private const int LongestOrderId = 64;

    /// <summary>Uses nothing up: an order stays valid until the game has paid it out and recorded it.</summary>
    public static Android.Response Verify(Call call)
    {
        var id = call.RequirePlayer();
        var orders = call.Read<Android.Request>().orders ?? throw ApiFailure.Unreadable;
        return new() { products = orders.ConvertAll(order => Judge(call.Database, id, order?.order ?? "", order?.signature ?? "")) };
    }

    public static void Record(Call call)
    {
        var id = call.RequirePlayer();
        var orderId = call.Read<ApiSchema.Purchase.Android.Request>().order_id;
        call.Database.Execute("INSERT OR IGNORE INTO orders VALUES (?1, ?2)", id, IsOrderId(orderId) ? orderId : throw ApiFailure.Unreadable);
    }

    private static bool IsOrderId(string? id) => id is { Length: > 0 and <= LongestOrderId };

    private static Android.Product Judge(Database database, int id, string order, string signature)
    {
        var orderId = ReadOrderId(order);
        var state = !IsOrderId(orderId) || !Secrets.AreEqual(signature, ApiSignature.SignOrder(order)) ? PurchaseState.InvalidPurchase
            : database.Has("SELECT 1 FROM orders WHERE player = ?1 AND id = ?2", id, orderId) ? PurchaseState.AlreadyPurchased
            : PurchaseState.ValidPurchase;
        return new() { order_id = orderId, purchase_state = (int)state };
    }

    /// <returns>"" for an order without one, which must not hold up the others.</returns>
    private static string ReadOrderId(string order)
    {
        try
        {
            return JsonSerializer.Deserialize<StoreOrder>(order)?.orderId ?? "";
        }
        catch (JsonException)
        {
            return "";
        }
    }

    private sealed record StoreOrder(string? orderId);
}
