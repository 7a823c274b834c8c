using System.Collections;

namespace Brindlecourt;

/// <summary>
/// What a phone would lay over the game: it is on no scene's stack, outlives scene changes, and keeps the back key to itself.
/// </summary>
public abstract class SystemOverlay : Behaviour
{
    [FromTemplate] private Animator _animator = null!;

    protected bool IsClosing { get; private set; }

    protected override void OnCreate()
    {
        StartRoutine(TakeBackKey());
        _animator.Play(AnimationKey.OPEN);
    }

    protected abstract void OnBack();

    /// <summary>Only the first call counts.</summary>
    protected void Close(Action onClosed)
    {
        if (IsClosing)
        {
            return;
        }

        IsClosing = true;
        StartRoutine(WindowView.WaitUntilAnimationFinished(_animator, AnimationKey.CLOSE, () =>
        {
            Object.Destroy();
            onClosed();
        }));
    }

    protected static T Make<T>(string templatePath)
        where T : SystemOverlay
    {
        var overlay = Templates.Make<T>(templatePath);
        overlay.Object.Keep();
        return overlay;
    }

    /// <summary>Routines run before updates, so the scene's <see cref="BackKeyHandler"/> never sees the key.</summary>
    private IEnumerator TakeBackKey()
    {
        while (true)
        {
            yield return null;
            if (Keys.IsBackPressed)
            {
                Keys.Take(Key.Back);
                OnBack();
            }
        }
    }
}
