namespace Brindlecourt;

/// <summary>An iron pot. Matches beside it do nothing; it takes blasts, planes and items to break it.</summary>
public sealed class PuzzleHardObstaclePiece : PuzzleEnduranceDamageablePiece, IPuzzleGoalPiece
{
    /// <summary>What flies to the goal.</summary>
    [field: FromTemplate] public Sprite GoalTargetSprite { get; private set; } = null!;

    public override bool ShouldAffectedToAdjacentMatch => false;

    protected override void PlayDamageAnimation(bool shouldPlayParticle, Action callback, bool canStopAnimation) =>
        PlayObstacleDamageAnimation(
            PuzzleParticleType.DamageHardObstaclePieceParticle,
            PuzzleParticleType.VanishHardObstaclePieceParticle,
            shouldPlayParticle,
            callback);
}
