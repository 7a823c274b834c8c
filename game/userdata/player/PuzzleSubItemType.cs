namespace Brindlecourt;

/// <summary>What a player can use on the board between two moves. The names are part of save keys.</summary>
public enum PuzzleSubItemType
{
    EraseOnePiece,
    EraseCrossPieces,
    SwapPieces,
}
