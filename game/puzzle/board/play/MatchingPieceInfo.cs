namespace Brindlecourt;

/// <summary>One piece that can match, in a snapshot of the board.</summary>
public sealed class MatchingPieceInfo
{
    public MatchingPieceInfo(
        Vector2Int position, PuzzlePieceType pieceType, MatchingPuzzlePieceType matchingPieceType, bool isUnderBlockPiece)
    {
        Position = position;
        PieceType = pieceType;
        MatchingPieceType = matchingPieceType;
        IsUnderBlockPiece = isUnderBlockPiece;
    }

    public MatchingPieceInfo(MatchingPieceInfo info)
        : this(info.Position, info.PieceType, info.MatchingPieceType, info.IsUnderBlockPiece)
    {
    }

    public Vector2Int Position { get; set; }

    public PuzzlePieceType PieceType { get; }

    public MatchingPuzzlePieceType MatchingPieceType { get; set; }

    /// <summary>It matches through the block that covers it, but cannot be swapped.</summary>
    public bool IsUnderBlockPiece { get; }
}
