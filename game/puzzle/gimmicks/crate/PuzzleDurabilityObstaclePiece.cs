/*
 * Picks the particles for a banded crate's damage animation, one type for damage and one for
 * vanishing, and leaves playback to the inherited PlayObstacleDamageAnimation, which is not given
 * canStopAnimation.
 */
namespace Brindlecourt;

/// <summary>A crate with iron bands, which takes two hits.</summary>
public sealed class PuzzleDurabilityObstaclePiece : PuzzleEnduranceDamageablePiece, IPuzzleGoalPiece
{
    public override void ResetState()
    {
        base.ResetState();
        if (IsAlive)
        {
            _spriteRenderer.Object.ResetInLocal();
        }
    }

    protected override void PlayDamageAnimation(bool shouldPlayParticle, Action callback, bool canStopAnimation) =>
        PlayObstacleDamageAnimation(
            PuzzleParticleType.DamageDurabilityObstaclePieceParticle,
            PuzzleParticleType.VanishDurabilityObstaclePieceParticle,
            shouldPlayParticle,
            callback);
}
