using System.Collections;

namespace Brindlecourt;

/// <summary>A bar with a second one behind it, which grows beyond it to show a gain.</summary>
public sealed class LayeredProgressBar : Behaviour
{
    [FromTemplate] private Image _progressBar = null!;
    [FromTemplate] private Image _hiddenProgressBar = null!;
    [FromTemplate] private LayeredProgressBarSetting _setting = null!;

    private Routine? _progressRoutine;

    /// <param name="progress">From 0 to 1.</param>
    public void UpdateProgress(float progress)
    {
        _progressBar.Amount = progress;
        HideGain();
    }

    /// <summary>The callback of an earlier gain does not come any more, nor does this one when the bar is hidden meanwhile.</summary>
    public void PlayProgressAnimation(float currentProgress, float nextProgress, Action? onCompleted)
    {
        _progressRoutine?.Stop();
        _progressRoutine = StartRoutine(ShowGain(currentProgress, nextProgress, onCompleted));
    }

    private IEnumerator ShowGain(float currentProgress, float nextProgress, Action? onCompleted)
    {
        _hiddenProgressBar.IsEnabled = true;
        _progressBar.Amount = currentProgress;
        var duration = Math.Max(_setting.ProgressAnimationDuration, _setting.ProgressBarTintDuration);
        for (var elapsed = 0f; elapsed < duration; elapsed += Time.Delta)
        {
            _hiddenProgressBar.Amount = float.Lerp(currentProgress, nextProgress, Math.Min(elapsed / _setting.ProgressAnimationDuration, 1f));
            _hiddenProgressBar.Color = _setting.ProgressBarAnimationGradient.Evaluate(Math.Min(elapsed / _setting.ProgressBarTintDuration, 1f));
            yield return null;
        }

        _progressBar.Amount = nextProgress;
        HideGain();
        onCompleted?.Invoke();
    }

    private void HideGain()
    {
        _hiddenProgressBar.IsEnabled = false;
        _hiddenProgressBar.Amount = 0f;
    }
}
