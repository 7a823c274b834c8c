namespace Brindlecourt;

/// <summary>A pooled picture that plays animations, such as a piece of the board.</summary>
public class ReuseAnimationBehaviour : ReuseBehaviour
{
    [FromTemplate] protected SpriteRenderer _spriteRenderer = null!;
    [FromTemplate] protected Animator _animator = null!;

    protected int _currentAnimationKey;

    private Routine? _currentRoutine;
    private bool _canStopAnimation;

    public float Alpha
    {
        get => _spriteRenderer.Alpha;
        set => ChangeAlpha(value);
    }

    public SpriteRenderer SpriteRenderer => _spriteRenderer;

    public Sprite? Sprite => _spriteRenderer?.Sprite;

    /// <summary>Switches the animator off, but leaves an animation that must not be stopped to its routine.</summary>
    public virtual void StopAnimation()
    {
        StopCurrentRoutineStopIfNeeded();
        _animator.IsEnabled = false;
    }

    /// <summary>Plays a state until something else is asked for. One that plays already just goes on.</summary>
    public virtual void PlayLoopAnimation(int animationKey)
    {
        if (!Object.IsActive)
        {
            return;
        }

        StopCurrentRoutineStopIfNeeded();
        _animator.IsEnabled = true;
        _animator.Continue(animationKey);
        _currentAnimationKey = animationKey;
    }

    /// <param name="isEnabledAnimator">Whether the animator stays on afterwards and keeps writing its values.</param>
    /// <param name="canStopAnimation">Whether the next animation may end this one, which then never calls back.</param>
    /// <returns>Null on an inactive object, which plays nothing and never calls back.</returns>
    public virtual Routine? PlayAnimation(
        int animationKey, Action? callback = null, bool isEnabledAnimator = false, bool canStopAnimation = false)
    {
        if (!Object.IsActive)
        {
            return null;
        }

        StopCurrentRoutineStopIfNeeded();
        _canStopAnimation = canStopAnimation;
        _animator.IsEnabled = true;
        _currentAnimationKey = animationKey;
        _currentRoutine = StartRoutine(_animator.Play(animationKey, Finish));
        return _currentRoutine;

        void Finish()
        {
            _currentRoutine = null;
            _animator.IsEnabled = isEnabledAnimator;
            callback?.Invoke();
        }
    }

    /// <summary>For those that consist of more than one picture.</summary>
    protected virtual void ChangeAlpha(float alpha) => _spriteRenderer.Alpha = alpha;

    protected void StopCurrentRoutineStopIfNeeded()
    {
        if (_canStopAnimation && _currentRoutine is not null)
        {
            _currentRoutine.Stop();
            _currentRoutine = null;
        }
    }
}
