namespace Brindlecourt;

/// <summary>A surprise. When it goes, it leaves one of the things in its cell that the stage has packed.</summary>
public sealed class PuzzleInclusionPiece : MatchingPuzzleGimmickPiece, IPuzzleGoalPiece
{
    public override bool ShouldMoveWhenGeneratingBomb => false;
}
