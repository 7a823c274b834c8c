namespace Brindlecourt;

/// <summary>A suitcase. Nothing hurts it; it leaves the board, and counts, when it comes to rest on a goal cell.</summary>
public sealed class PuzzleFallingQuotaPiece : PuzzlePiece
{
    private const int ORDER_IN_UI = 1000;

    /// <summary>Call it when a piece has come to a cell. Nothing falls into the free cell until the caller asks for it.</summary>
    /// <returns>Whether it was a suitcase, and has left.</returns>
    public static bool FinishFallIfNeeded(PuzzleStage stage, PuzzleSlot slot)
    {
        if (slot.Piece is not PuzzleFallingQuotaPiece piece
            || !stage.Setting.SlotSetting.FallingQuotaPieceGoalPositionList.Contains(slot.Position))
        {
            return false;
        }

        PuzzlePieceFlyer.PlayToGoalPieceProduction(piece);
        slot.ResetPiece();
        return true;
    }

    /// <summary>Flies in over everything from where it is now.</summary>
    public void PlayAppearAnimation(Vector2 to, Action callback)
    {
        var adjustValue = PuzzleAdjustValue.Instance;
        _spriteRenderer.SortingLayer = SortingLayer.UI;
        _spriteRenderer.SortingOrder = ORDER_IN_UI;
        PlayAwaitedAnimation(AnimationKey.APPEAR, PlayIdleAnimation);
        var trail = PuzzleProductionGenerator.Instance.PlayParticle(PuzzleParticleType.FallingQuotaPieceFlyParticle, Object.Position);
        var trailParent = trail.Object.Parent;
        trail.Object.SetParent(Object);
        Object.MoveTo(to, adjustValue.FallingQuotaPieceAppearTime).With(adjustValue.FallingQuotaPieceAppearAnimationCurve).OnEnd(() =>
        {
            // Unless it has ended meanwhile, and may trail somebody else by now.
            if (trail.Object.Parent == Object)
            {
                trail.ParticleSystem.Stop();
                trail.Object.SetParent(trailParent);
            }

            FinishAwaitedAnimation();
            _spriteRenderer.SortingLayer = SortingLayer.Default;
            callback();
        });
    }
}
