namespace Brindlecourt;

/// <summary>The lock on what the gold ticket opens.</summary>
public sealed class SeasonEventLockedIcon : Behaviour
{
    [FromTemplate] private Animator _lockedAnimator = null!;

    /// <summary>The sparks go into the lock's parent, so that they outlast the lock.</summary>
    public void PlayUnlockAnimation(float delay) => Object.CallAfter(delay, () =>
    {
        Templates.Make("Prefab/SeasonEvent/SeasonEventUnlockEffect", Object.Parent).LocalPosition = Object.LocalPosition;
        _lockedAnimator.Play(AnimationKey.OPEN);
    });
}
