using System.Collections;

namespace Brindlecourt;

/// <summary>The display of a window. Without an animator it opens and closes at once.</summary>
public class WindowView : BaseView
{
    [FromTemplate] private Animator? _animator;
    [FromTemplate] private TouchBlocker? _blocker;

    public Animator? Animator => _animator;

    public TouchBlocker? TouchBlocker => _blocker;

    public virtual void PlayOpenAnimation(Action onFinished) => Play(AnimationKey.OPEN, onFinished);

    public virtual void PlayCloseAnimation(Action onFinished) => Play(AnimationKey.CLOSE, onFinished);

    private void Play(int animationKey, Action onFinished)
    {
        if (_animator is null)
        {
            onFinished();
        }
        else
        {
            StartRoutine(WaitUntilAnimationFinished(_animator, animationKey, onFinished));
        }
    }

    /// <summary>Watches the animation from the next frame on.</summary>
    internal static IEnumerator WaitUntilAnimationFinished(Animator animator, int animationKey, Action onFinished)
    {
        animator.Play(animationKey);
        yield return null;
        yield return new WaitUntilAnimationFinished(animator);
        onFinished();
    }
}
