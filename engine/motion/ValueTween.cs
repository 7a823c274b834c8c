namespace Brindlecourt.Engine;

/// <summary>Changes one value of something, from what it is when the tween begins.</summary>
internal sealed class ValueTween<TTarget, TValue>(
    SceneObject owner, TTarget target, TweenedValue<TTarget, TValue> value, TValue end, float seconds)
    : Tween(owner, seconds)
{
    private TValue _start = default!;

    private protected override void Begin() => _start = value.Read(target);

    private protected override void Show(float progress) => value.Write(target, value.Mix(_start, end, progress));
}

/// <param name="Mix">From the first value at 0 to the second at 1, and on beyond both.</param>
internal sealed record TweenedValue<TTarget, TValue>(
    Func<TTarget, TValue> Read, Action<TTarget, TValue> Write, Func<TValue, TValue, float, TValue> Mix);
