using System.Collections;
using System.Text.Json;

namespace Brindlecourt;

/// <summary>
/// The one way to the store. An order is stored, verified by the game server, granted, confirmed to the store and recorded on the
/// server, in this order: wherever the program is killed, none is granted twice, none is lost, and each is recorded in the end.
/// </summary>
public sealed class IapManager : SingletonBehaviour<IapManager>, IStoreListener
{
    private const int VerifyTimeoutSeconds = 30;

    private readonly Store _store = Store.Current;
    private readonly Dictionary<string, StoreProduct> _availableProducts = [];
    private readonly Dictionary<string, StoreOrder> _orderToVerify = [];
    private readonly SortedDictionary<int, Func<PurchaseResult, string, PurchaseItemGivenResult>> _purchaseFinishCallbacks = [];
    private State _state;
    private Routine? _verifyRoutine;
    private IIapDelegate _delegate = null!;

    public enum State
    {
        NotInitialized,
        Initializing,
        Initialized,
    }

    public enum PurchaseResult
    {
        Succeeded,
        PurchasingUnavailable,
        ExistingPurchasePending,
        ProductUnavailable,
        SignatureInvalid,
        UserCancelled,
        PaymentDeclined,
        DuplicateTransaction,
        VerificationFailed,
        ConnectionError = 10,
        UnderMaintenance,
        PendingPurchase,
        Unknown,
    }

    public bool IsInitialized => _state == State.Initialized;

    /// <summary>By product id; empty until the store has started.</summary>
    public IReadOnlyDictionary<string, StoreProduct> AvailableProducts => _availableProducts;

    public IReadOnlyDictionary<string, StoreOrder> OrderToVerify => _orderToVerify;

    private static IEnumerable<StoreProduct> Products =>
        from row in MasterDataAccessor.IapMasterData.InfoList
        where row.ProductId is not null
        select new StoreProduct(row.ProductId!, row.TitleKey, row.Yen, "JPY");

    public override void Init()
    {
        if (_state == State.NotInitialized && Products.Any())
        {
            _delegate = new IapDelegateAndroid(_store);
            _state = State.Initializing;
            _store.Initialize(this, Products);
        }
    }

    /// <summary>Each callback hears every result, of any product. A priority that is held stays with its first holder.</summary>
    public void RegisterPurchaseCallback(int priority, Func<PurchaseResult, string, PurchaseItemGivenResult> callback) =>
        _purchaseFinishCallbacks.TryAdd(priority, callback);

    public void UnRegisterPurchaseCallback(int priority) => _purchaseFinishCallbacks.Remove(priority);

    /// <summary>However it goes, the callbacks hear of it.</summary>
    public void Purchase(string productId)
    {
        if (!IsInitialized)
        {
            InvokeFinishCallback(PurchaseResult.Unknown, productId);
        }
        else if (_availableProducts.TryGetValue(productId, out var product))
        {
            _store.InitiatePurchase(product);
        }
        else
        {
            InvokeFinishCallback(PurchaseResult.ProductUnavailable, productId);
        }
    }

    /// <summary>From the lowest priority up; the last answer that is not <see cref="PurchaseItemGivenResult.Ignorable"/> counts.</summary>
    public PurchaseItemGivenResult InvokeFinishCallback(PurchaseResult result, string productId) =>
        _purchaseFinishCallbacks.Values.ToList()
            .ConvertAll(callback => callback(result, productId))
            .FindLast(static answer => answer != PurchaseItemGivenResult.Ignorable);

    public void OnPendingPurchase(StoreProduct product) => InvokeFinishCallback(PurchaseResult.PendingPurchase, product.Id);

    public void Verify()
    {
        if (_verifyRoutine is not { IsRunning: true })
        {
            _verifyRoutine = StartRoutine(VerifyQueuedOrders());
        }
    }

    void IStoreListener.OnInitialized()
    {
        _state = State.Initialized;
        _delegate.OnInitialized(this);
        foreach (var row in MasterDataAccessor.IapMasterData.InfoList)
        {
            if (_store.FindProduct(row.ProductId) is { } product)
            {
                _availableProducts[product.Id] = product;
            }
        }

        StartRoutine(RecordEarlierOrders());
    }

    void IStoreListener.OnPurchaseFailed(StoreProduct product, PurchaseFailureReason reason) =>
        InvokeFinishCallback(reason < PurchaseFailureReason.Unknown ? (PurchaseResult)(reason + 1) : PurchaseResult.Unknown, product.Id);

    void IStoreListener.ProcessPurchase(StoreOrder order)
    {
        if (_delegate.IsPendingPurchase(order))
        {
            OnPendingPurchase(order.Product);
        }
        else
        {
            _orderToVerify[order.Id] = order;
            Verify();
        }
    }

    /// <summary>Nothing is tried twice in one run: what stays open comes again at the store's next start.</summary>
    private IEnumerator VerifyQueuedOrders()
    {
        while (_orderToVerify.Count > 0)
        {
            using var verification = _delegate.CreateVerifyApi(this, out var verifyingOrders);
            _orderToVerify.Clear();
            verification.Timeout = VerifyTimeoutSeconds;
            yield return verification.Send();

            var (result, validOrders) = ReadVerification(verification, verifyingOrders);
            if (validOrders.Count == 0 && !verifyingOrders.Keys.All(UserDataAccessorManager.PurchaseDataAccessor.IsGranted))
            {
                // A window may be waiting, with the indicator up. Nobody waits for an order whose goods are here.
                InvokeFinishCallback(result, "");
            }

            foreach (var (orderId, order) in validOrders)
            {
                if (!Grant(orderId, order))
                {
                    continue;
                }

                var isClosed = _store.ConfirmPendingPurchase(order);
                using var record = _delegate.CreatePurchaseApi(orderId);
                yield return record.Send();
                if (record.Succeeded)
                {
                    UserDataAccessorManager.PurchaseDataAccessor.MarkRecorded(orderId);
                    EventTracker.Instance.SendPurchaseEvent(order.Product.Price, order.Product.CurrencyCode, orderId);
                    if (isClosed)
                    {
                        UserDataAccessorManager.PurchaseDataAccessor.Forget(orderId);
                    }

                    continue;
                }

                ReportFailure(record);
                if (record.StatusCode is >= 400 and < 500 || record.IsResponseValidationError)
                {
                    ReturnToTitle();
                    yield break;
                }
            }
        }
    }

    /// <summary>The store has closed them, so only the save knows of them. Nobody hears of a failure: the next start tries again.</summary>
    private IEnumerator RecordEarlierOrders()
    {
        foreach (var orderId in UserDataAccessorManager.PurchaseDataAccessor.UnrecordedOrders.ToList())
        {
            using var record = _delegate.CreatePurchaseApi(orderId);
            yield return record.Send();
            if (record.Succeeded)
            {
                UserDataAccessorManager.PurchaseDataAccessor.MarkRecorded(orderId);
            }
        }
    }

    private (PurchaseResult Result, Dictionary<string, StoreOrder> ValidOrders) ReadVerification(
        ApiRequest request, Dictionary<string, StoreOrder> verifyingOrders)
    {
        try
        {
            return request.Succeeded ? (PurchaseResult.Succeeded, _delegate.RemoveInvalidOrders(request, verifyingOrders))
                : request.UnderMaintenance ? (PurchaseResult.UnderMaintenance, [])
                : request.IsServerApiError || request.IsResponseValidationError ? (PurchaseResult.VerificationFailed, [])
                : (PurchaseResult.ConnectionError, []);
        }
        catch (JsonException)
        {
            return (PurchaseResult.VerificationFailed, []);
        }
    }

    /// <summary>Answers whether the goods are on the disk. They go there in one write with the order's id.</summary>
    private bool Grant(string orderId, StoreOrder order)
    {
        var purchases = UserDataAccessorManager.PurchaseDataAccessor;
        if (purchases.IsGranted(orderId))
        {
            return !UserDataSaveResult.Failed;
        }

        SaveFileCache.SaveTogether(() =>
        {
            if (InvokeFinishCallback(PurchaseResult.Succeeded, order.Product.Id) == PurchaseItemGivenResult.Success)
            {
                purchases.MarkGranted(orderId);
            }
        });
        if (!purchases.IsGranted(orderId) || UserDataSaveResult.Failed)
        {
            return false;
        }

        AutoBackupManager.Instance.StartBackup();
        return true;
    }

    private static void ReportFailure(ApiRequest request)
    {
        CloudServicesManager.AddLog($"API status = {request.StatusCode}");
        CloudServicesManager.AddLog(request.Error.Length > 0 ? request.Error : "Error is null");
        CloudServicesManager.AddLog(request.RawResponse.Length > 0 ? request.RawResponse : "Response is null");
        CloudServicesManager.SendLog("IAP Error");
    }

    /// <summary>The server does not know this player any more: the title logs in again.</summary>
    private static void ReturnToTitle()
    {
        // During another change the navigator would ignore this one, and the indicator would stay for ever.
        if (SceneNavigator.Instance is { IsTransition: false } navigator)
        {
            navigator.Change(SceneName.Title);
            ConnectingView.Instance.Show();
        }
    }
}
