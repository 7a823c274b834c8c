namespace Brindlecourt;

/// <summary>Swapped with a coloured piece, it removes all pieces of that colour.</summary>
public sealed class PuzzleOneColorEraser : PuzzlePiece, IPuzzleGoalPiece
{
    private const int ORDER_IN_UI = 1000;

    public override void Init(Action<ReuseBehaviour> releaseAction)
    {
        base.Init(releaseAction);
        PlayLoopAnimation(AnimationKey.IDLE);
    }

    /// <summary>For one that the player has been given.</summary>
    public void PlayAppearAnimationWhenUsingSubItem(Action? callback)
    {
        PuzzleProductionGenerator.Instance.PlayParticle(PuzzleParticleType.AppearOneColorEraserParticle, Object.Position);
        UpdateSortingOrder(PuzzleSortingLayerType.AppearBomb, 0);
        PlayAwaitedAnimation(AnimationKey.APPEAR_WHEN_Using_SUB_ITEM, () =>
        {
            UpdateSortingOrder(0);
            PlayLoopAnimation(AnimationKey.IDLE);
            callback?.Invoke();
        });
    }

    /// <summary>Flies in over everything from where it is now.</summary>
    public void PlayAppearAnimation(Vector2 to, Action? callback)
    {
        var adjustValue = PuzzleAdjustValue.Instance;
        _spriteRenderer.SortingLayer = SortingLayer.UI;
        _spriteRenderer.SortingOrder = ORDER_IN_UI;
        PlayAwaitedAnimation(AnimationKey.APPEAR, () => PlayLoopAnimation(AnimationKey.IDLE));
        Object.MoveTo(to, adjustValue.OneColorEraserAppearTime).With(adjustValue.OneColorEraserAppearAnimationCurve).OnEnd(() =>
        {
            _spriteRenderer.SortingLayer = SortingLayer.Default;
            UpdateSortingOrder(0);
            callback?.Invoke();
        });
    }

    /// <summary>It is at work.</summary>
    public void PlayWaitInvokeAnimation() => PlayLoopAnimation(AnimationKey.WAIT_INVOKE);
}
