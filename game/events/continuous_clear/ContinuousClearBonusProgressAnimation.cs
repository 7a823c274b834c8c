using System.Collections;

namespace Brindlecourt;

/// <summary>The tower after a clear: one more cup, and perhaps more help. Its plays are routines.</summary>
public sealed class ContinuousClearBonusProgressAnimation : Behaviour
{
    public const string TemplatePath = "Prefab/ContinuousClear/ContinuousClearBonusProgress";

    [FromTemplate] private Label _clearCount = null!;
    [FromTemplate] private Animator _countAnimator = null!;
    [FromTemplate] private Animator _bonusFrameAnimator = null!;
    [FromTemplate] private ActiveContinuousClearBonusContainer _bonusContainer = null!;

    public void Initialize(ContinuousClearEventMasterInfo eventMaster, int clearCount)
    {
        _clearCount.Text = $"{clearCount}";
        _bonusContainer.UpdateIcons(eventMaster, clearCount);
    }

    public IEnumerator PlayCountAnimation(int clearCount)
    {
        yield return _countAnimator.PlayToEnd(AnimationKey.SHOW);
        _clearCount.Text = $"{clearCount}";
        yield return _countAnimator.PlayToEnd(AnimationKey.HIDE);
    }

    public IEnumerator PlayUpgradeBonusAnimation(ContinuousClearEventMasterInfo eventMaster, int clearCount)
    {
        yield return _bonusFrameAnimator.PlayToEnd(AnimationKey.SHOW);
        _bonusContainer.UpdateIcons(eventMaster, clearCount);
        yield return _bonusFrameAnimator.PlayToEnd(AnimationKey.HIDE);
    }
}
