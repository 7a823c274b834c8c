/*
 * Holds the timing and colours of a gain, in seconds; LayeredProgressBar runs for the longer
 * duration, while the shorter effect stays at its end value.
 */
namespace Brindlecourt;

/// <summary>How bars show a gain.</summary>
public sealed class LayeredProgressBarSetting
{
    [FromTemplate] private float _progressAnimationDuration = 1.5f;
    [FromTemplate] private float _progressBarTintDuration = 1.5f;
    [FromTemplate] private Gradient _progressBarAnimationGradient = null!;

    public float ProgressAnimationDuration => _progressAnimationDuration;

    public float ProgressBarTintDuration => _progressBarTintDuration;

    public Gradient ProgressBarAnimationGradient => _progressBarAnimationGradient;
}
