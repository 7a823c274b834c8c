using System.Text.Json;

namespace Brindlecourt;

/// <summary>The open orders of the <see cref="Store"/>. They lie outside the save folder, so a restored save cannot lose one.</summary>
internal sealed class StoreOrderBook
{
    private List<Entry> _entries;

    private StoreOrderBook(List<Entry> entries) => _entries = entries;

    public static string FilePath => Path.Combine(PlatformUtility.GetWritablePath(), "Store", "Orders.json");

    public IReadOnlyList<Entry> Entries => _entries;

    /// <summary>None while the file cannot be read: beginning anew would write over what is paid for.</summary>
    public static StoreOrderBook? Open()
    {
        try
        {
            return new StoreOrderBook(Disk.Current.Exists(FilePath) ? Read() : []);
        }
        catch (Exception exception) when (FileUtility.IsDiskError(exception))
        {
            Log.Warning($"The store cannot read its orders: {exception.Message}");
            return null;
        }
    }

    public bool Has(string productId) => _entries.Exists(entry => entry.ProductId == productId);

    /// <summary>None when the order could not be written.</summary>
    public Entry? Add(string productId)
    {
        var json = JsonSerializer.Serialize(new Purchase($"BC.{Guid.NewGuid():N}", productId, ServerTime.UnixTimeNow));
        var entry = new Entry(new Payload(json, ApiSignature.SignOrder(json)));
        return TryWrite([.. _entries, entry]) ? entry : null;
    }

    /// <summary>False when that could not be written. An order that is not there needs no writing.</summary>
    public bool Remove(params IReadOnlyCollection<string> orderIds)
    {
        var rest = _entries.FindAll(entry => !orderIds.Contains(entry.OrderId));
        return rest.Count == _entries.Count || TryWrite(rest);
    }

    private static List<Entry> Read()
    {
        try
        {
            return Parse<List<Payload?>>(Disk.Current.Read(FilePath)).ConvertAll(static payload => new Entry(payload ?? throw new JsonException()));
        }
        catch (JsonException)
        {
            Log.Warning("The store's orders are damaged, and are set aside.");
            Disk.Current.Move(FilePath, FilePath + ".damaged");
            return [];
        }
    }

    private static T Parse<T>(ReadOnlySpan<byte> json) =>
        JsonSerializer.Deserialize<T>(json, JsonSerializerOptions.Strict) ?? throw new JsonException();

    private bool TryWrite(List<Entry> entries)
    {
        try
        {
            FileUtility.ReplaceFile(FilePath, JsonSerializer.SerializeToUtf8Bytes(entries.Select(static entry => entry.Payload)));
            _entries = entries;
            return true;
        }
        catch (Exception exception) when (FileUtility.IsDiskError(exception))
        {
            Log.Warning($"The store cannot write its orders: {exception.Message}");
            return false;
        }
    }

    /// <summary>Order and product are read from the signed text, so neither can be changed unnoticed.</summary>
    public sealed class Entry(Payload payload)
    {
        private readonly Purchase _purchase = Parse<Purchase>(System.Text.Encoding.UTF8.GetBytes(payload.json));

        public Payload Payload { get; } = payload;

        public string OrderId => _purchase.orderId;

        public string ProductId => _purchase.productId;

        public string Receipt => JsonSerializer.Serialize(new { TransactionID = OrderId, Payload = JsonSerializer.Serialize(Payload) });
    }

    public sealed record Payload(string json, string signature);

    private sealed record Purchase(string orderId, string productId, int purchaseTime);
}
