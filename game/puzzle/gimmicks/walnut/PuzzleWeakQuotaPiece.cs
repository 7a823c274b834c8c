namespace Brindlecourt;

/// <summary>A walnut, which falls but cannot be swapped. Any hit cracks it further, and its kernel goes to the goal.</summary>
public sealed class PuzzleWeakQuotaPiece : PuzzleEnduranceDamageablePiece, IPuzzleGoalPiece
{
    /// <summary>The kernel.</summary>
    [field: FromTemplate] public Sprite TargetSprite { get; private set; } = null!;

    protected override void PlayDamageAnimation(bool shouldPlayParticle, Action callback, bool canStopAnimation)
    {
        if (_enduranceValue >= 1)
        {
            base.PlayDamageAnimation(shouldPlayParticle, callback, canStopAnimation);
            return;
        }

        PuzzleProductionGenerator.Instance.PlayDamageParticle(this, 0);
        PuzzlePieceUtility.ShowEndurance(_spriteRenderer, [TargetSprite], 1);
        callback();
    }

    protected override int GetDamageAnimationKey() => AnimationKey.DAMAGE;
}
