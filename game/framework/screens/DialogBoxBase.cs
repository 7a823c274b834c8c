/*
 * Runs the opening and closing as routines and keeps both, so that others can ask what still
 * plays.
 */
namespace Brindlecourt;

/// <summary>A dialog and its open and close animation.</summary>
public class DialogBoxBase : StackableCanvas
{
    [FromTemplate] private Animator _animator = null!;

    private Routine? _openAnimationRoutine;
    private Routine? _closeAnimationRoutine;

    public Animator Animator => _animator;

    public bool IsAnimating => IsAnimatingOpenAnimation || _closeAnimationRoutine is { IsRunning: true };

    public bool IsAnimatingOpenAnimation => _openAnimationRoutine is { IsRunning: true };

    /// <summary>The animation's callback does not come any more.</summary>
    public void StopOpenAnimation() => _openAnimationRoutine?.Stop();

    /// <summary>
    /// Whoever stops this routine must raise OnAfterOpenAnimation in its place, as DialogBox does.
    /// </summary>
    public override void PlayOpenAnimation(Action onFinished) =>
        _openAnimationRoutine = StartRoutine(WindowView.WaitUntilAnimationFinished(_animator, AnimationKey.OPEN, onFinished));

    /// <summary>
    /// On the stack, onFinished is what destroys the dialog, so an override must call it in the
    /// end.
    /// </summary>
    public override void PlayCloseAnimation(Action onFinished) =>
        _closeAnimationRoutine = StartRoutine(WindowView.WaitUntilAnimationFinished(_animator, AnimationKey.CLOSE, onFinished));
}
