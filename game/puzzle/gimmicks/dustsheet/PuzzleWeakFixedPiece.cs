namespace Brindlecourt;

/// <summary>A dust sheet over a piece that cannot move. Matches of the piece pull it off, and so do matches beside it.</summary>
public sealed class PuzzleWeakFixedPiece : AffectedToAdjacentMatchBlockPiece, IPuzzleGoalPiece;
