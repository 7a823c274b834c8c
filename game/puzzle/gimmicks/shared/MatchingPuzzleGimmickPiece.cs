namespace Brindlecourt;

/// <summary>A piece that matches with the plain ones of its colour, but has a look and a trick of its own.</summary>
public abstract class MatchingPuzzleGimmickPiece : MatchingPuzzlePiece
{
    [FromTemplate] private PuzzleColorPieceSpriteUnit _colorPieceSpriteUnit = null!;

    public override Sprite? GetSprite() => _colorPieceSpriteUnit.GetSprite(MatchingPieceType);
}
