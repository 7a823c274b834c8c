namespace Brindlecourt;

/// <summary>The sizes of a bomb. Stored as numbers.</summary>
public enum PuzzleBombType
{
    Small,
    Medium,
    Large,
    Oversized,
}
