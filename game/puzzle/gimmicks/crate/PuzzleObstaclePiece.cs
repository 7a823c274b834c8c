/*
 * Decides how a hit crate goes from the board. OnDamage takes the first case that fits, in the
 * order goal, all-piece eraser, particles, base class, and each case either runs callback or hands
 * it on.
 */
namespace Brindlecourt;

/// <summary>A wooden crate in the way. Any hit breaks it, and erasers take all crates at once.</summary>
public sealed class PuzzleObstaclePiece : PuzzleDamageablePiece, IPuzzleGoalPiece, IPuzzleOneColorEraserTarget
{
    protected override bool _shouldDeleteAtMatch => true;

    protected override bool _shouldDeleteWhenDamage => true;

    protected override void OnDamage(
        int damage, bool shouldPlayParticle, bool isReceivedExplosion, bool isAllPieceEraser, Action? callback)
    {
        // A goal crate comes first even under an eraser. No vanish animation starts here, so
        // callback runs at once, after the extra particle if an explosion made the hit.
        if (PuzzlePieceFlyer.ExistGoal(this))
        {
            if (isReceivedExplosion)
            {
                PuzzleProductionGenerator.Instance.PlayParticle(
                    PuzzleParticleType.VanishPieceOfGoalWithBombParticle, Object.Position);
            }

            callback?.Invoke();
        }
        else if (isAllPieceEraser)
        {
            PuzzleOneColorEraserPlayer.PlayVanishWithOneColorEraserAnimation(this, callback);
        }
        else if (shouldPlayParticle)
        {
            PlayAnimationAndCommonPieceParticle(
                AnimationKey.VANISH,
                isReceivedExplosion ? PuzzleParticleType.VanishPieceWithBombParticle : PuzzleParticleType.VanishPieceParticle,
                callback);
        }
        else
        {
            base.OnDamage(damage, shouldPlayParticle, isReceivedExplosion, isAllPieceEraser, callback);
        }
    }
}
