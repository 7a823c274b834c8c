/*
 * Supplies only the picture for its colour; matching and damage are inherited.
 */
namespace Brindlecourt;

/// <summary>A plain coloured piece.</summary>
public sealed class PuzzleBasicPiece : MatchingPuzzlePiece, IPuzzleGoalPiece
{
    public override Sprite? GetSprite() => CommonSpriteProvider.Instance.GetBasicPieceSprite(MatchingPieceType);
}
