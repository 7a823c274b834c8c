/*
 * Turns a template path or a ready object into a pool below a scene object. Each overload ends in
 * the private one that takes an original: it creates the pool object, prepares the original once
 * and hands it to the pool, which hides it and copies it on demand. Pools made here start without
 * copies, so the first one is made when something is first taken.
 */
namespace Brindlecourt;

/// <summary>Makes the pools of a scene, each from a template and on an object of its own.</summary>
public abstract class ReuseBehaviourGenerator<T> : SingletonBehaviour<T>
    where T : ReuseBehaviourGenerator<T>
{
    protected ReuseBehaviourPool CreatePool(string poolObjectName, string templatePath) =>
        CreatePool<ReuseBehaviourPool>(Object, poolObjectName, templatePath);

    protected ReuseBehaviourPool CreatePool(SceneObject parent, string poolObjectName, string templatePath) =>
        CreatePool<ReuseBehaviourPool>(parent, poolObjectName, templatePath);

    protected PoolType CreatePool<PoolType>(string poolObjectName, string templatePath)
        where PoolType : ReuseBehaviourPool, new() => CreatePool<PoolType>(Object, poolObjectName, templatePath);

    /// <param name="original">Made for this pool, which keeps it.</param>
    protected ReuseBehaviourPool CreatePool(string poolObjectName, ReuseBehaviour original) =>
        CreatePool<ReuseBehaviourPool>(Object, poolObjectName, original);

    private static PoolType CreatePool<PoolType>(SceneObject parent, string poolObjectName, string templatePath)
        where PoolType : ReuseBehaviourPool, new() =>
        CreatePool<PoolType>(parent, poolObjectName, Templates.Make<ReuseBehaviour>(templatePath));

    private static PoolType CreatePool<PoolType>(SceneObject parent, string poolObjectName, ReuseBehaviour original)
        where PoolType : ReuseBehaviourPool, new()
    {
        var pool = parent.CreateChild<PoolType>(poolObjectName);
        pool.Object.ResetInLocal();
        // Must come before CreateInitialPool, which can already make copies: a copy made earlier
        // would lack what this sets.
        original.InitOnFirstInstantiate();
        pool.CreateInitialPool(original);
        return pool;
    }
}
