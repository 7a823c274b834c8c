namespace Brindlecourt.Engine;

/// <summary>The course of one value of one object.</summary>
/// <param name="path">The object's path below the animator's object; "" is that object itself.</param>
internal abstract class AnimationTrack(string path)
{
    public SceneObject? FindObject(SceneObject owner) => path.Length == 0 ? owner : owner.Find(path);

    /// <summary>The object or component that carries the value; null when there is none.</summary>
    public abstract object? FindTarget(SceneObject owner);

    public abstract void Write(object target, float time);
}

internal sealed class AnimationTrack<TTarget, TValue>(
    string path, Func<SceneObject, TTarget?> find, Action<TTarget, TValue> write, Func<float, TValue> valueAt)
    : AnimationTrack(path)
    where TTarget : class
{
    public override object? FindTarget(SceneObject owner) => FindObject(owner) is { } target ? find(target) : null;

    public override void Write(object target, float time) => write((TTarget)target, valueAt(time));
}
