using System.Diagnostics.CodeAnalysis;

namespace Brindlecourt;

/// <summary>Keeps loads by their address, so that each is made once. It owns its handles: release them only through it.</summary>
public sealed class AssetLoadCache<T>
    where T : class
{
    private readonly Dictionary<string, AssetHandle<T>> _cache = [];

    /// <summary>A load that has failed is forgotten here.</summary>
    public bool TryGetCache(string address, [NotNullWhen(true)] out AssetHandle<T>? handle)
    {
        if (_cache.TryGetValue(address, out handle) && handle.Status == AssetStatus.Failed)
        {
            _cache.Remove(address);
            handle = null;
        }

        return handle is not null;
    }

    /// <summary>The handle may still be loading.</summary>
    public AssetHandle<T> GetOrLoadCache(string address) =>
        TryGetCache(address, out var handle) ? handle : _cache[address] = Assets.Load<T>(address);

    public void Add(string address, AssetHandle<T> handle)
    {
        Remove(address);
        _cache[address] = handle;
    }

    public void Remove(string address)
    {
        if (_cache.Remove(address, out var handle))
        {
            handle.Release();
        }
    }

    public void RemoveAll()
    {
        foreach (var handle in _cache.Values)
        {
            handle.Release();
        }

        _cache.Clear();
    }
}
