namespace Brindlecourt;

/// <summary>A part of a window that opens and closes with it in a way of its own.</summary>
public sealed class StackableCanvasAnimation : Behaviour
{
    private Animator? _animator;

    private Animator Animator => _animator ??= Get<Animator>()!;

    public void PlayOpen() => Animator.SetTrigger(AnimationKey.OPEN);

    public void PlayClose() => Animator.SetTrigger(AnimationKey.CLOSE);
}
