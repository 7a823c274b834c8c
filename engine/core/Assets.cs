namespace Brindlecourt.Engine;

/// <summary>Content by its address, whatever its kind. Each kind of content says how it is loaded.</summary>
public static class Assets
{
    private static readonly Dictionary<Type, Func<string, Task<object?>>> Loaders = [];

    static Assets()
    {
        Register(static address => Task.FromResult(Pictures.Has(address) ? Pictures.Get(address) : null));
        Register(static address => Task.FromResult(SpriteAtlas.Find(address)));
        Register(LoadTemplate);
    }

    /// <summary>Comes before each load: brings what the address needs to where the loaders find it, and answers whether it could.</summary>
    public static Func<string, CancellationToken, Task<bool>>? Fetch
    {
        get => RunState.Of<RunValues>().Fetch;
        set => RunState.Of<RunValues>().Fetch = value;
    }

    public static void Register<T>(Func<string, Task<T?>> load)
        where T : class => Loaders[typeof(T)] = async address => await load(address);

    /// <summary>Fails when there is nothing of this kind at the address, or it cannot be fetched or read.</summary>
    public static AssetHandle<T> Load<T>(string address)
        where T : class => Loaders.TryGetValue(typeof(T), out var load)
        ? new AssetHandle<T>(release => Load<T>(address, load, release))
        : throw new InvalidOperationException($"Nobody loads a {typeof(T).Name} by address. Register its loader first.");

    private static async Task<T?> Load<T>(string address, Func<string, Task<object?>> load, CancellationToken release)
        where T : class
    {
        try
        {
            return Fetch is null || await Fetch(address, release) ? (T?)await load(address) : null;
        }
        catch (Exception) when (release.IsCancellationRequested)
        {
            // Whoever has let go of it may have deleted its file as well.
            return null;
        }
        catch (Exception exception)
        {
            Log.Error($"The {typeof(T).Name} at '{address}' could not be loaded.", exception);
            return null;
        }
    }

    private static async Task<SceneObject?> LoadTemplate(string address)
    {
        var template = Templates.Exists(address) ? Templates.Load<SceneObject>(address) : null;
        await TextureMemory.ReadAhead(template?.Get<IAtlasOwner>()?.SpriteAtlas.Pages ?? []);
        return template;
    }

    private sealed class RunValues
    {
        public Func<string, CancellationToken, Task<bool>>? Fetch { get; set; }
    }
}
