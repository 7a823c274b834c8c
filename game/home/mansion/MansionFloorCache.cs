namespace Brindlecourt;

/// <summary>The floors of the mansion that are loaded, or on their way.</summary>
public sealed class MansionFloorCache
{
    private readonly AssetLoadCache<SceneObject> _cache = new();

    public static AssetLoadCache<SceneObject> Instance => RunState.Of<MansionFloorCache>()._cache;

    public static void Clear() => Instance.RemoveAll();
}
