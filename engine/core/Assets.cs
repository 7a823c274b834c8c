namespace Brindlecourt.Engine;

/// <summary>Content by its address, whatever its kind. Each kind of content says how it is loaded.</summary>
public static class Assets
{
    private static readonly Dictionary<Type, Func<string, Task<object?>>> Loaders = [];

    static Assets()
    {
        Register(static address => Task.FromResult(Pictures.Has(address) ? Pictures.Get(address) : null));
        Register(static address => Task.FromResult(SpriteAtlas.Find(address)));
        Register(static address => Task.FromResult(Templates.Exists(address) ? Templates.Load<SceneObject>(address) : null));
    }

    public static void Register<T>(Func<string, Task<T?>> load)
        where T : class => Loaders[typeof(T)] = async address => await load(address);

    /// <summary>Null when there is nothing of this kind at the address, or it cannot be read.</summary>
    public static Task<T?> Load<T>(string address)
        where T : class => Loaders.TryGetValue(typeof(T), out var load)
        ? Load<T>(address, load)
        : throw new InvalidOperationException($"Nobody loads a {typeof(T).Name} by address. Register its loader first.");

    private static async Task<T?> Load<T>(string address, Func<string, Task<object?>> load)
        where T : class
    {
        try
        {
            return (T?)await load(address);
        }
        catch (Exception exception)
        {
            Log.Error($"The {typeof(T).Name} at '{address}' could not be loaded.", exception);
            return null;
        }
    }
}
