namespace Brindlecourt;

/// <summary>The six colours that match. Stored as numbers.</summary>
public enum MatchingPuzzlePieceType
{
    Green,
    Red,
    Yellow,
    Blue,
    Purple,
    Pink,
}
