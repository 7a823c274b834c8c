namespace Brindlecourt;

/// <summary>The figures for rooms that are loaded, or on their way.</summary>
public sealed class RoomCharacterTemplateCache
{
    private readonly AssetLoadCache<SceneObject> _cache = new();

    public static AssetLoadCache<SceneObject> Instance => RunState.Of<RoomCharacterTemplateCache>()._cache;

    public static void Clear() => Instance.RemoveAll();
}
