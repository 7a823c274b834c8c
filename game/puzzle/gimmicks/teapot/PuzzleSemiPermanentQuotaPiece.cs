namespace Brindlecourt;

/// <summary>A teapot that never leaves its cell. Each hit pours a cup, as long as the goal wants one.</summary>
public sealed class PuzzleSemiPermanentQuotaPiece : PuzzleDamageablePiece, IPuzzleGoalPiece
{
    [FromTemplate] private Sprite _targetSprite = null!;

    public override bool ShouldDeleteWhenDamage => false;

    protected override void OnDamage(int damage, bool shouldPlayParticle, bool isReceivedExplosion, bool isAllPieceEraser, Action? callback)
    {
        if (!PuzzlePieceFlyer.ExistGoal(this))
        {
            _isActive = false;
            callback?.Invoke();
            return;
        }

        PuzzlePieceFlyer.PlayPieceProduction(PuzzleStage.Of(Object)!, _pieceType, Object.Position, _targetSprite);
        if (shouldPlayParticle)
        {
            PuzzleProductionGenerator.Instance.PlayParticle(PuzzleParticleType.DamageSemiPermanentQuotaPieceParticle, Object.Position);
        }

        PlayAwaitedAnimation(AnimationKey.DAMAGE, PlayIdleAnimation + callback);
    }
}
