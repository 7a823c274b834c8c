namespace Brindlecourt;

/// <summary>A piece or a cell that is hit by matches beside it.</summary>
public interface IAffectedToAdjacentMatchPuzzleObject : IAffectedPuzzleObject
{
    bool ShouldAffectedToAdjacentMatch { get; }

    /// <param name="pieceInfo">What was matched; none for a cell.</param>
    void OnMatchAtAdjacent(PuzzlePieceInfo? pieceInfo, Action? unlockAction, Action? deletePieceAction);
}
