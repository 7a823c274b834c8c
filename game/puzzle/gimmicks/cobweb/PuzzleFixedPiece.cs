namespace Brindlecourt;

/// <summary>A cobweb that holds its piece in place. Each match of the piece tears it.</summary>
public sealed class PuzzleFixedPiece : PuzzleBlockPiece, IPuzzleGoalPiece;
