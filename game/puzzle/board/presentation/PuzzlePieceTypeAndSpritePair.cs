/*
 * Pairs a piece type with its sprite, set from a template or through the constructor and only
 * readable from outside.
 */
namespace Brindlecourt;

/// <summary>The picture that stands for a kind of piece.</summary>
public sealed class PuzzlePieceTypeAndSpritePair
{
    [FromTemplate] private PuzzlePieceType _pieceType;
    [FromTemplate] private Sprite? _sprite;

    public PuzzlePieceTypeAndSpritePair()
    {
    }

    public PuzzlePieceTypeAndSpritePair(PuzzlePieceType pieceType, Sprite? sprite)
    {
        _pieceType = pieceType;
        _sprite = sprite;
    }

    public PuzzlePieceType PieceType => _pieceType;

    /// <summary>
    /// Null if no picture was given.
    /// </summary>
    public Sprite? Sprite => _sprite;
}
