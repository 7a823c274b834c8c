namespace Brindlecourt;

/// <summary>A paper plane. It matches like any piece of its colour, and three of them fly off when it goes.</summary>
public sealed class PuzzleSniperPiece : MatchingPuzzleGimmickPiece, IPuzzleGoalPiece
{
    public override bool ShouldMoveWhenGeneratingBomb => false;
}
