namespace Brindlecourt;

/// <summary>A banner that comes, stays for a moment and goes by itself, or at a tap.</summary>
public abstract class PuzzleProductionUI : Behaviour, IPointerClick
{
    private const float ShownSeconds = 1.7f;

    [FromTemplate] private Animator _animator = null!;

    private Action? _callback;

    /// <summary>Until it goes by itself; 0 when it is on its way out.</summary>
    private float _waitTime;

    /// <param name="callback">Runs when the banner has gone.</param>
    public virtual void Show(Action callback)
    {
        _callback = callback;
        _waitTime = ShownSeconds;
        _animator.Play(AnimationKey.OPEN);
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (_waitTime > 0f)
        {
            Hide();
        }
    }

    protected override void OnUpdate()
    {
        if (_waitTime > 0f)
        {
            _waitTime -= Time.Delta;
            if (_waitTime <= 0f)
            {
                Hide();
            }
        }
    }

    private void Hide()
    {
        _waitTime = 0f;
        StartRoutine(_animator.Play(AnimationKey.CLOSE, _callback));
    }
}
