namespace Brindlecourt;

/// <summary>Waits until the state that an animator plays now has played once, or another one has taken its place.</summary>
public sealed class WaitUntilAnimationFinished(Animator animator) : IWaitCondition
{
    private readonly Animator _animator = animator;
    private readonly int _animationHash = animator.CurrentState;

    public bool KeepWaiting =>
        _animator.IsChanging || (_animator.CurrentState == _animationHash && _animator.NormalizedTime < 1f);
}
