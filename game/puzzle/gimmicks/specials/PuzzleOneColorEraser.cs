namespace Brindlecourt;

/// <summary>Swapped with a coloured piece, it removes all pieces of that colour.</summary>
public sealed class PuzzleOneColorEraser : PuzzlePiece, IPuzzleGoalPiece
{
    public override void ApplyInfo(PuzzlePieceInfo pieceInfo)
    {
        base.ApplyInfo(pieceInfo);
        PlayLoopAnimation(AnimationKey.IDLE);
    }

    /// <summary>For one that the player has been given.</summary>
    public void PlayAppearAnimationWhenUsingSubItem(Action? callback) => PlayAnimationAndParticle(
        AnimationKey.APPEAR_WHEN_Using_SUB_ITEM, PuzzleParticleType.AppearOneColorEraserParticle, callback, canStopAnimation: false);
}
