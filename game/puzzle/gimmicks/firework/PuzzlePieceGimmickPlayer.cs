namespace Brindlecourt;

/// <summary>Sets off the special pieces that the player taps, swaps or erases.</summary>
public static class PuzzlePieceGimmickPlayer
{
    /// <summary>False when the cell's piece does nothing by itself.</summary>
    /// <param name="isSelectContinuous">Whether the player tapped a piece that was selected already.</param>
    /// <param name="unlockSlotAction">Called before a piece goes off.</param>
    public static bool PlayIfNeeded(PuzzleStage stage, PuzzleSlot targetSlot, bool isSelectContinuous, Action? unlockSlotAction)
    {
        switch (targetSlot.Piece)
        {
            case PuzzleBomb:
                unlockSlotAction?.Invoke();
                PuzzleBombPlayer.PlayBomb(stage, targetSlot, null);
                return true;
            case PuzzleOneColorEraser when !isSelectContinuous:
                unlockSlotAction?.Invoke();
                PuzzleOneColorEraserPlayerCreator.PlayOneColorEraserAtRandom(stage, targetSlot);
                return true;
            default:
                return false;
        }
    }

    /// <summary>After a swap of these two. Of a bomb and anything else, only the bomb goes off.</summary>
    public static void PlayIfNeeded(PuzzleStage stage, PuzzleSlot targetSlotA, PuzzleSlot targetSlotB)
    {
        switch (targetSlotA.Piece, targetSlotB.Piece)
        {
            case (PuzzleBomb, _):
                PuzzleBombPlayer.PlayBomb(stage, targetSlotA, null);
                break;
            case (_, PuzzleBomb):
                PuzzleBombPlayer.PlayBomb(stage, targetSlotB, null);
                break;
            case (PuzzleOneColorEraser, PuzzleOneColorEraser):
                PuzzleOneColorEraserPlayerCreator.PlayDoubleOneColorEraser(stage, targetSlotA, targetSlotB);
                break;
            case (PuzzleOneColorEraser, { } target):
                PlayOneColorEraser(stage, targetSlotA, target);
                break;
            case ({ } target, PuzzleOneColorEraser):
                PlayOneColorEraser(stage, targetSlotB, target);
                break;
        }
    }

    /// <summary>Whether an eraser answers to being swapped with what lies there.</summary>
    public static bool CanPlayOneColorEraser(PuzzleSlot? targetSlot) =>
        targetSlot?.Piece is PuzzleOneColorEraser or IPuzzleOneColorEraserTarget;

    private static void PlayOneColorEraser(PuzzleStage stage, PuzzleSlot oneColorEraserSlot, PuzzlePiece target)
    {
        if (target is MatchingPuzzlePiece matchingPiece)
        {
            PuzzleOneColorEraserPlayerCreator.PlayOneColorEraser(stage, oneColorEraserSlot, matchingPiece.MatchingPieceType);
        }
        else if (target.PieceType == PuzzlePieceType.ObstaclePiece)
        {
            PuzzleOneColorEraserPlayerCreator.PlayOneColorEraserToObstaclePiece(stage, oneColorEraserSlot);
        }
    }
}
