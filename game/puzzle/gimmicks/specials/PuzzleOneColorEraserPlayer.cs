namespace Brindlecourt;

/// <summary>What an eraser does to the pieces that it hits.</summary>
public static class PuzzleOneColorEraserPlayer
{
    public static void PlayVanishWithOneColorEraserAnimation(PuzzlePiece piece, Action? callback)
    {
        PuzzleProductionGenerator.Instance.PlayVanishPieceParticle(piece, PuzzleProductionGenerator.VanishType.OneColorEraser);
        piece.PlayAnimation(AnimationKey.VANISH_WITH_ONE_COLOR_ERASER, callback);
    }
}
