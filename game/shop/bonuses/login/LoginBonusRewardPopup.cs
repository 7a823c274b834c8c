using System.Collections;

namespace Brindlecourt;

/// <summary>A hint over a card that is still face down.</summary>
public sealed class LoginBonusRewardPopup : Behaviour
{
    [FromTemplate] private Animator _animator = null!;
    [FromTemplate] private float _showDuration = 5f;

    private Routine? _animationRoutine;

    public void Show()
    {
        Object.SetActive(true);
        _animationRoutine?.Stop();
        _animationRoutine = StartRoutine(ShowRoutine());
    }

    private IEnumerator ShowRoutine()
    {
        yield return _animator.PlayToEnd(AnimationKey.OPEN);
        yield return Wait.Seconds(_showDuration);
        yield return _animator.PlayToEnd(AnimationKey.CLOSE);
        Object.SetActive(false);
    }
}
