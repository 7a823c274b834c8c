namespace Brindlecourt;

/// <summary>A sealed jar that stays in its cell. Matches beside it do nothing; it takes blasts, planes and items to open it.</summary>
public sealed class PuzzleBlastQuotaPiece : PuzzleEnduranceDamageablePiece, IPuzzleGoalPiece
{
    public override bool ShouldAffectedToAdjacentMatch => false;

    protected override void PlayDamageAnimation(bool shouldPlayParticle, Action callback, bool canStopAnimation)
    {
        PuzzleProductionGenerator.Instance.PlayParticle(
            shouldPlayParticle && _enduranceValue > 0
                ? PuzzleParticleType.DamageBlastQuotaPieceParticle
                : PuzzleParticleType.VanishBlastQuotaPieceParticle,
            Object.Position);
        PlayDamageAnimation(AnimationKey.DAMAGE, callback, canStopAnimation);
    }

    /// <summary>The open jar is what flies to the goal.</summary>
    protected override void UpdateRenderer(SpriteRenderer renderer, int enduranceValue) =>
        base.UpdateRenderer(renderer, Math.Max(1, enduranceValue));

    protected override void FinishDamageAnimation()
    {
        StopDamageAnimation();
        InitRenderer();
        RunDamageAnimationCallback();
    }
}
