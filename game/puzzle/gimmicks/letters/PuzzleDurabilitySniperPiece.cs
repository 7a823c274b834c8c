namespace Brindlecourt;

/// <summary>A pile of letters. Each hit takes some away, and the last ones fly off as three paper planes.</summary>
public sealed class PuzzleDurabilitySniperPiece : PuzzleEnduranceDamageablePiece, IPuzzleGoalPiece
{
    protected override void PlayDamageAnimation(bool shouldPlayParticle, Action callback, bool canStopAnimation) =>
        PlayObstacleDamageAnimation(
            PuzzleParticleType.DamageDurabilitySniperPieceParticle,
            PuzzleParticleType.VanishDurabilitySniperPieceParticle,
            shouldPlayParticle,
            callback);
}
