namespace Brindlecourt;

/// <summary>The eraser gauge in the footer.</summary>
public sealed class PuzzleOneColorEraserGaugeView : Behaviour
{
    [FromTemplate] private Image _gaugeImage = null!;
    [FromTemplate] private Animator _animator = null!;

    private Routine? _animation;
    private bool _isIdling = true;

    /// <summary>Where particles fly to, and where a new eraser comes from.</summary>
    public Vector2 GaugeImagePosition => _gaugeImage.Object.Position;

    /// <param name="gaugeRate">From 0 to 1.</param>
    public void UpdateUI(float gaugeRate)
    {
        _gaugeImage.Amount = gaugeRate;
        if (_isIdling)
        {
            PlayIdleAnimation();
        }
    }

    /// <summary>Something has arrived.</summary>
    public void PlayIncreaseAnimation() => PlayAnimation(AnimationKey.INCREASE);

    /// <summary>The gauge is full.</summary>
    public void PlayAccumulatedAnimation() => PlayAnimation(AnimationKey.ACCUMULATED);

    public void PlayIdleAnimation()
    {
        _isIdling = true;
        _animator.Continue(_gaugeImage.Amount > 0f ? AnimationKey.IDLE_AFTER : AnimationKey.IDLE_BEFORE);
    }

    private void PlayAnimation(int animationKey)
    {
        _isIdling = false;
        _animation?.Stop();
        _animation = StartRoutine(_animator.Play(animationKey, PlayIdleAnimation));
    }
}
