using R3;

namespace Brindlecourt;

/// <summary>Loads one thing at a time by its address. Cancel a load before the next one begins.</summary>
public sealed class AssetAddressLoader<TObject>
    where TObject : class
{
    private AssetHandle<TObject>? _operationHandle;
    private IDisposable? _updateDisposable;
    private Action<TObject?>? _callback;

    /// <param name="callback">Called in a later frame; with null when there is no such thing.</param>
    public void Begin(string address, Action<TObject?> callback)
    {
        _callback = callback;
        _operationHandle = Assets.Load<TObject>(address);
        _updateDisposable = Observable.EveryUpdate().Subscribe(_ => FinishIfLoaded());
    }

    public void Begin(AssetReference assetReference, Action<TObject?> callback) => Begin(assetReference.Address, callback);

    /// <summary>Nobody is called for the load under way, whatever becomes of it.</summary>
    public void Cancel()
    {
        _callback = null;
        _operationHandle?.Release();
        Finish(null);
    }

    private void FinishIfLoaded()
    {
        if (_operationHandle is { IsDone: true } loaded)
        {
            Finish(loaded.Result);
        }
    }

    private void Finish(TObject? result)
    {
        _updateDisposable?.Dispose();
        _updateDisposable = null;
        _callback?.Invoke(result);
    }
}
