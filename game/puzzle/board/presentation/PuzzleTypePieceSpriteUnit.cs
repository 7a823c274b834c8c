namespace Brindlecourt;

/// <summary>A picture for each piece that can be inside another one.</summary>
public sealed class PuzzleTypePieceSpriteUnit
{
    [FromTemplate] private Sprite _defaultSprite = null!;
    [FromTemplate] private Sprite? _smallBombSprite;
    [FromTemplate] private Sprite? _mediumBombSprite;
    [FromTemplate] private Sprite? _largeBombSprite;
    [FromTemplate] private Sprite? _oversizedBombSprite;
    [FromTemplate] private List<PuzzlePieceTypeAndSpritePair> _pairList = [];

    public Sprite DefaultSprite => _defaultSprite;

    /// <param name="piece">None shows that there is nothing in it.</param>
    public Sprite GetSprite(PuzzlePiece? piece) => piece switch
    {
        null => _defaultSprite,
        PuzzleBomb bomb => GetSprite(bomb.BombType),
        _ => GetSprite(piece.PieceType),
    };

    public Sprite GetSprite(PuzzlePieceType pieceType) =>
        _pairList.Find(pair => pair.PieceType == pieceType)?.Sprite ?? _defaultSprite;

    public Sprite GetSprite(PuzzleBombType bombType) => bombType switch
    {
        PuzzleBombType.Small => _smallBombSprite,
        PuzzleBombType.Medium => _mediumBombSprite,
        PuzzleBombType.Large => _largeBombSprite,
        PuzzleBombType.Oversized => _oversizedBombSprite,
        _ => null,
    } ?? _defaultSprite;
}
