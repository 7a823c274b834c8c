namespace Brindlecourt.Engine;

public enum AssetStatus
{
    Loading,
    Succeeded,
    Failed,
}

/// <summary>One load by address. A routine waits for it with <c>yield return</c>; it holds what was loaded until it is released.</summary>
public sealed class AssetHandle<T> : IWaitCondition
    where T : class
{
    private readonly CancellationTokenSource _release = new();
    private IDisposable? _textures;

    internal AssetHandle(Func<CancellationToken, Task<T?>> load) => _ = Finish(load(_release.Token));

    public AssetStatus Status { get; private set; }

    public bool IsDone => Status != AssetStatus.Loading;

    /// <summary>Null while it loads, when it has failed, and after the release.</summary>
    public T? Result { get; private set; }

    bool IWaitCondition.KeepWaiting => !IsDone;

    /// <summary>Objects that were copied from it live on. A load that is still under way fails, and its download stops.</summary>
    public void Release()
    {
        _textures?.Dispose();
        Result = null;
        Status = IsDone ? Status : AssetStatus.Failed;
        _release.Cancel();
    }

    private async Task Finish(Task<T?> load)
    {
        var result = await load;
        if (!IsDone)
        {
            (Result, Status) = (result, result is null ? AssetStatus.Failed : AssetStatus.Succeeded);
            _textures = result switch
            {
                Sprite sprite => TextureMemory.Hold([sprite.Texture]),
                SpriteAtlas atlas => TextureMemory.Hold(atlas.Pages),
                SceneObject template when template.Get<IAtlasOwner>() is { } owner => TextureMemory.Hold(owner.SpriteAtlas.Pages),
                _ => null,
            };
        }
    }
}
