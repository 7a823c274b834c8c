using System.Collections;

namespace Brindlecourt;

/// <summary>The star that flies from here to the card that is paid.</summary>
public sealed class StoryListUseStarAnimation : Behaviour
{
    [FromTemplate] private SceneObject _starTemplate = null!;
    [FromTemplate] private float _moveDuration = 1f;
    [FromTemplate] private Curve _moveCurveX = Curve.Linear;
    [FromTemplate] private Curve _moveCurveY = Curve.Linear;
    [FromTemplate] private AssetReference _seConsumeStar = null!;

    private SceneObject? _starInstance;

    public bool IsAnimating => _starInstance is { IsAlive: true };

    /// <param name="onFinished">Called when the star arrives. It fades only after that.</param>
    public void PlayAnimation(Vector2 target, Action onFinished) => StartRoutine(Fly(target, onFinished));

    private IEnumerator Fly(Vector2 target, Action onFinished)
    {
        var star = _starInstance = _starTemplate.Copy(Object);
        var animator = star.Get<Animator>()!;
        yield return animator.PlayToEnd(AnimationKey.SHOW);

        SEManager.Instance.Play(_seConsumeStar);
        animator.SetTrigger(AnimationKey.MOVE);
        star.MoveXTo(target.X, _moveDuration).With(_moveCurveX);
        yield return star.MoveYTo(target.Y, _moveDuration).With(_moveCurveY);

        onFinished();
        yield return animator.PlayToEnd(AnimationKey.HIDE);
        star.Destroy();
    }
}
