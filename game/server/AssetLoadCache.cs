namespace Brindlecourt;

// TODO: a stand-in, until the asset catalogue and its load handles are there.
/// <summary>Loads by their address. A load ends with null when it fails, and is then not kept.</summary>
public sealed class AssetLoadCache<T>
    where T : class
{
    private readonly Dictionary<string, Task<T?>> _cache = [];

    public Task<T?> GetOrLoadCache(string address) =>
        _cache.GetValueOrDefault(address) is { } held and not { IsCompleted: true, Result: null } ? held : _cache[address] = Assets.Load<T>(address);

    public bool HasCache(string address) => _cache.ContainsKey(address);

    public void Remove(string address) => _cache.Remove(address);

    public void RemoveAll() => _cache.Clear();
}
