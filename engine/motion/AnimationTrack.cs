namespace Brindlecourt.Engine;

/// <summary>How one value of one object changes.</summary>
/// <param name="path">The object's path below the animator's object; "" is that object itself.</param>
internal abstract class AnimationTrack(string path, float seconds)
{
    public float Seconds => seconds;

    /// <summary>The object or component that carries the value; null when there is none.</summary>
    public abstract object? FindTarget(SceneObject owner);

    public abstract void Write(object target, float time);

    public override string ToString() => path.Length == 0 ? "itself" : path;

    protected SceneObject? FindObject(SceneObject owner) => path.Length == 0 ? owner : owner.Find(path);
}

internal sealed class AnimationTrack<TTarget, TValue>(
    string path, Func<SceneObject, TTarget?> find, Action<TTarget, TValue> write, Course<TValue> course)
    : AnimationTrack(path, course.Seconds)
    where TTarget : class
{
    public override object? FindTarget(SceneObject owner) => FindObject(owner) is { } target ? find(target) : null;

    public override void Write(object target, float time) => write((TTarget)target, course.At(time));

    public override string ToString() => typeof(TTarget) == typeof(SceneObject) ? base.ToString() : $"the {typeof(TTarget).Name} of {base.ToString()}";
}
