using System.Collections;

namespace Brindlecourt;

public static class AnimatorExtension
{
    // An animation may hand over to its successor at once, which is then the one to wait for.
    private const float SettleSeconds = 0.1f;

    /// <summary>A routine that plays a state from its start and calls back when it has ended.</summary>
    public static IEnumerator Play(this Animator animator, int animationKey, Action? callback)
    {
        animator.Play(animationKey);
        yield return Wait.Seconds(SettleSeconds);
        yield return new WaitUntilAnimationFinished(animator);
        callback?.Invoke();
    }

    /// <summary>A routine that sets a trigger and lasts as long as the state that it starts.</summary>
    public static IEnumerator PlayToEnd(this Animator animator, int trigger)
    {
        animator.SetTrigger(trigger);
        yield return null;
        yield return new WaitUntilAnimationFinished(animator);
    }
}
