using System.Collections;

namespace Brindlecourt;

/// <summary>The spark that carries a day from its card to the bar.</summary>
public sealed class LoginBonusTotalRewardAnimation : Behaviour
{
    [FromTemplate] private SceneObject _effect = null!;
    [FromTemplate] private Animator _effectAnimator = null!;
    [FromTemplate] private float _moveDuration = 1.5f;
    [FromTemplate] private Curve _moveCurveX = Curve.Linear;
    [FromTemplate] private Curve _moveCurveY = Curve.Linear;

    public void PlayAnimation(Vector2 start, Vector2 target, Action onFinished) => StartRoutine(Fly(start, target, onFinished));

    private IEnumerator Fly(Vector2 start, Vector2 target, Action onFinished)
    {
        _effect.Position = start;
        _effect.SetActive(true);
        yield return _effectAnimator.PlayToEnd(AnimationKey.OPEN);
        _effectAnimator.SetTrigger(AnimationKey.IDLE);
        _effect.MoveXTo(target.X, _moveDuration).With(_moveCurveX);
        yield return _effect.MoveYTo(target.Y, _moveDuration).With(_moveCurveY);
        yield return _effectAnimator.PlayToEnd(AnimationKey.CLOSE);
        onFinished();
    }
}
