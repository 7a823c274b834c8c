using System.Collections;

namespace Brindlecourt;

/// <summary>The order after a clear: a bright bar runs ahead, and the real one follows. Its plays are routines.</summary>
public sealed class QuotaEventProgressAnimation : Behaviour
{
    [FromTemplate] private QuotaEventGauge _gauge = null!;
    [FromTemplate] private Image _progressBarHidden = null!;
    [FromTemplate] private Animator _iconAnimator = null!;
    [FromTemplate] private Animator _rewardIconAnimator = null!;
    [FromTemplate] private Gradient _progressBarAnimationGradient = null!;
    [FromTemplate] private float _progressAnimationDuration = 1.5f;
    [FromTemplate] private float _progressBarTintDuration = 1.5f;
    [FromTemplate] private float _progressBarAnimationWait = 0.5f;

    public void Initialize(QuotaEventUtil.ProgressParam progress)
    {
        _progressBarHidden.Amount = 0f;
        _gauge.Show(progress);
    }

    public IEnumerator PlayFirstHalfProgressAnimation(QuotaEventUtil.ProgressAnimationParam.Step step)
    {
        _gauge.Bar.Amount = step.BeforeProgress;
        for (var elapsed = 0f; elapsed < Math.Max(_progressAnimationDuration, _progressBarTintDuration); elapsed += Time.Delta)
        {
            var share = Math.Min(elapsed / _progressAnimationDuration, 1f);
            _progressBarHidden.Amount = float.Lerp(step.BeforeProgress, step.AfterProgress, share);
            _progressBarHidden.Color = _progressBarAnimationGradient.Evaluate(Math.Min(elapsed / _progressBarTintDuration, 1f));
            _gauge.ShowCount((int)float.Lerp(step.BeforeNumerator, step.AfterNumerator, share), step.Denominator);
            yield return null;
        }

        _gauge.Bar.Amount = _progressBarHidden.Amount = step.AfterProgress;
        _gauge.ShowCount(step.AfterNumerator, step.Denominator);
        yield return Wait.Seconds(_progressBarAnimationWait);
    }

    public IEnumerator PlayChangeIconAnimation(QuotaEventMasterInfo eventMaster, int iconIndex)
    {
        if (_gauge.Icon.HasMultipleIcon(eventMaster))
        {
            yield return _iconAnimator.PlayToEnd(AnimationKey.SHOW);
            _gauge.Icon.UpdateIcon(eventMaster, iconIndex);
            yield return _iconAnimator.PlayToEnd(AnimationKey.HIDE);
        }
    }

    public IEnumerator PlayReceiveRewardAnimation() => _rewardIconAnimator.PlayToEnd(AnimationKey.OPEN);
}
