/*
 * Holds one sprite per colour, filled from a template, and picks one by piece type.
 */
namespace Brindlecourt;

/// <summary>A picture for each of the six colours.</summary>
public sealed class PuzzleColorPieceSpriteUnit
{
    [FromTemplate] private Sprite? _greenSprite;
    [FromTemplate] private Sprite? _redSprite;
    [FromTemplate] private Sprite? _yellowSprite;
    [FromTemplate] private Sprite? _blueSprite;
    [FromTemplate] private Sprite? _purpleSprite;
    [FromTemplate] private Sprite? _pinkSprite;

    /// <summary>
    /// Gives null for a type outside the six, and also for a colour whose sprite the template
    /// leaves unset, so callers must cope with a missing picture.
    /// </summary>
    public Sprite? GetSprite(MatchingPuzzlePieceType matchingPieceType) => matchingPieceType switch
    {
        MatchingPuzzlePieceType.Green => _greenSprite,
        MatchingPuzzlePieceType.Red => _redSprite,
        MatchingPuzzlePieceType.Yellow => _yellowSprite,
        MatchingPuzzlePieceType.Blue => _blueSprite,
        MatchingPuzzlePieceType.Purple => _purpleSprite,
        MatchingPuzzlePieceType.Pink => _pinkSprite,
        _ => null,
    };
}
