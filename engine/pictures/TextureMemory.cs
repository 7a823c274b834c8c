using R3;

namespace Brindlecourt.Engine;

/// <summary>
/// Lets go of the textures that nothing holds any more. To be wrong costs only time: a texture that is drawn again is read again.
/// </summary>
public static class TextureMemory
{
    /// <summary>The graphics device gives up its copy.</summary>
    public static event Action<Texture>? Freed;

    /// <summary>What has been drawn or held, and was not let go since.</summary>
    public static IReadOnlyCollection<Texture> InUse => ThisRun.InUse;

    private static RunValues ThisRun => RunState.Of<RunValues>();

    /// <summary>Called when a texture is copied to the graphics device.</summary>
    public static void Use(Texture texture) => ThisRun.InUse.Add(texture);

    /// <summary>Keeps textures that no object shows yet, such as those that were read ahead, until the answer is disposed.</summary>
    public static IDisposable Hold(IEnumerable<Texture> textures)
    {
        var (run, held) = (ThisRun, textures.ToArray());
        run.InUse.UnionWith(held);
        run.Held.Add(held);
        return Disposable.Create(() => run.Held.Remove(held));
    }

    /// <summary>The graphics device takes them one by one, in frames that have time left. Without a device nobody will ask for them.</summary>
    public static Task ReadAhead(IEnumerable<Texture> textures)
    {
        var unread = new Queue<Texture>(Freed is null ? [] : textures.Except(ThisRun.InUse));
        if (unread.Count == 0)
        {
            return Task.CompletedTask;
        }

        var done = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        ThisRun.Wanted.Enqueue((unread, done));
        return done.Task;
    }

    /// <summary>For the graphics device, when a frame has time left: the next texture to read ahead, if any.</summary>
    public static Texture? TakeWanted()
    {
        while (ThisRun.Wanted.TryPeek(out var wanted))
        {
            if (wanted.Unread.TryDequeue(out var texture))
            {
                return texture;
            }

            ThisRun.Wanted.Dequeue().Done.SetResult();
        }

        return null;
    }

    /// <summary>Looks at every object, also the hidden ones, so it is for moments when nothing moves: between scenes and rooms.</summary>
    public static void FreeUnused()
    {
        var run = ThisRun;
        if (run.InUse.Count == 0)
        {
            return;
        }

        var needed = run.Held.SelectMany(held => held).ToHashSet();
        foreach (var root in World.Current.Roots)
        {
            AddShown(root, needed);
        }

        // Letters and particles.
        foreach (var quad in World.Current.Draw().Quads)
        {
            needed.Add(quad.Texture);
        }

        LetGo(run.InUse.Except(needed));
    }

    /// <summary>Also when a hidden object still has them.</summary>
    public static void LetGo(IEnumerable<Texture> textures) => textures.Where(ThisRun.InUse.Contains).ToList().ForEach(static texture =>
    {
        ThisRun.InUse.Remove(texture);
        Free(texture);
    });

    private static void AddShown(SceneObject top, HashSet<Texture> needed)
    {
        if (!top.IsAlive)
        {
            return;
        }

        foreach (var component in top.Components)
        {
            if (component is IPictured { Sprite: { } sprite })
            {
                needed.Add(sprite.Texture);
            }
        }

        foreach (var child in top.Children)
        {
            AddShown(child, needed);
        }
    }

    private static void Free(Texture texture)
    {
        texture.Unload();
        Freed?.Invoke(texture);
    }

    private sealed class RunValues : IDisposable
    {
        public HashSet<Texture> InUse { get; } = [];

        public List<Texture[]> Held { get; } = [];

        public Queue<(Queue<Texture> Unread, TaskCompletionSource Done)> Wanted { get; } = [];

        public void Dispose() => InUse.ToList().ForEach(Free);
    }
}
