namespace Brindlecourt;

/// <summary>Explodes when it is tapped, swapped or hit. Large matches leave one behind.</summary>
public sealed class PuzzleBomb : PuzzlePiece, IPuzzleGoalPiece
{
    public PuzzleBombType BombType { get; private set; }

    public override void ApplyInfo(PuzzlePieceInfo pieceInfo)
    {
        base.ApplyInfo(pieceInfo);
        BombType = pieceInfo.BombType;
        _spriteRenderer.Sprite = CommonSpriteProvider.Instance.GetBombSprite(BombType);
        PlayLoopAnimation(AnimationKey.IDLE);
    }

    public void PlayAppearAnimation(Action? callback) =>
        PlayAnimationAndParticle(AnimationKey.APPEAR, PuzzleParticleType.AppearBombParticle, callback, canStopAnimation: false);
}
