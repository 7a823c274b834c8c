namespace Brindlecourt;

/// <summary>What the spawn caps ask of the running board.</summary>
public interface IPuzzleSpawnBoard
{
    /// <summary>Cells that hold a piece of the kind, on top or under blocks.</summary>
    int CountPieces(PuzzlePieceType pieceType);

    /// <summary>Pieces of the kind that are on their way to the goal display.</summary>
    int CountFlyingPieces(PuzzlePieceType pieceType);
}
