namespace Brindlecourt;

/// <summary>An old cushion that nothing breaks, and from which dust bunnies keep coming.</summary>
public sealed class PuzzleBreedingProductionPiece : PuzzlePiece
{
    public override void ApplyInfo(PuzzlePieceInfo pieceInfo)
    {
        base.ApplyInfo(pieceInfo);
        PlayIdleAnimation();
    }

    public void PlayBreedAnimation() => PlayAnimation(AnimationKey.BREED, PlayIdleAnimation, canStopAnimation: true);
}
