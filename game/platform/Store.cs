namespace Brindlecourt;

/// <summary>
/// In the place of a phone's store. It takes no money, but all else is real: an order is on the disk before the game hears of it,
/// and is handed over at every start until the game confirms it.
/// </summary>
public sealed class Store
{
    private readonly Dictionary<string, StoreProduct> _products = [];
    private IStoreListener? _listener;
    private StoreOrderBook? _orders;

    /// <summary>The payment is under way; its order comes at a later start.</summary>
    public event Action<StoreProduct>? PurchaseDeferred;

    internal enum Fault
    {
        None,
        FailsToStart,
        Declines,
        Defers,
    }

    public static Store Current => RunState.Of<Store>();

    /// <summary>For tests.</summary>
    internal Fault Trouble { get; set; }

    /// <summary>When the store cannot start, the listener never hears from it.</summary>
    public void Initialize(IStoreListener listener, IEnumerable<StoreProduct> products)
    {
        foreach (var product in products)
        {
            _products[product.Id] = product;
        }

        World.Current.Post(() => Start(listener));
    }

    public StoreProduct? FindProduct(string? productId) => _products.GetValueOrDefault(productId ?? "");

    /// <summary>Whether the product is paid for and not yet handed over.</summary>
    public bool HasOpenOrder(string? productId) => _orders?.Has(productId ?? "") ?? false;

    public bool IsDeferred(StoreOrder order) => Trouble == Fault.Defers && _orders!.Has(order.Product.Id);

    /// <summary>Only once the store has started.</summary>
    public void InitiatePurchase(StoreProduct product) => World.Current.Post(() => Ask(product));

    /// <summary>Closes the order for good. False when that cannot be written: it comes again at the next start.</summary>
    public bool ConfirmPendingPurchase(StoreOrder order) => _orders!.Remove(order.Id);

    /// <summary>Closes those of the orders that are still open. False when that cannot be written.</summary>
    public bool Close(IReadOnlyCollection<string> orderIds) => (_orders ?? StoreOrderBook.Open())?.Remove(orderIds) ?? true;

    private void Start(IStoreListener listener)
    {
        if (Trouble == Fault.FailsToStart || StoreOrderBook.Open() is not { } orders)
        {
            return;
        }

        (_listener, _orders) = (listener, orders);
        listener.OnInitialized();
        foreach (var entry in orders.Entries.ToArray())
        {
            // An order of a product that these tables lack waits for tables that have it.
            if (FindProduct(entry.ProductId) is { } product)
            {
                listener.ProcessPurchase(new StoreOrder(entry.OrderId, product, entry.Receipt));
            }
        }
    }

    private void Ask(StoreProduct product)
    {
        if (_orders!.Has(product.Id))
        {
            Fail(product, PurchaseFailureReason.ExistingPurchasePending);
        }
        else
        {
            StoreSheet.Open().Show(product, () => Buy(product), () => Fail(product, PurchaseFailureReason.UserCancelled));
        }
    }

    private void Buy(StoreProduct product)
    {
        if (Trouble == Fault.Declines)
        {
            Fail(product, PurchaseFailureReason.PaymentDeclined);
        }
        else if (_orders!.Add(product.Id) is not { } entry)
        {
            Fail(product, PurchaseFailureReason.PurchasingUnavailable);
        }
        else if (Trouble == Fault.Defers)
        {
            PurchaseDeferred?.Invoke(product);
        }
        else
        {
            _listener!.ProcessPurchase(new StoreOrder(entry.OrderId, product, entry.Receipt));
        }
    }

    private void Fail(StoreProduct product, PurchaseFailureReason reason) => _listener!.OnPurchaseFailed(product, reason);
}
