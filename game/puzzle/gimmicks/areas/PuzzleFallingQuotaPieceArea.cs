namespace Brindlecourt;

/// <summary>A wardrobe on four cells.</summary>
public sealed class PuzzleFallingQuotaPieceArea : Behaviour
{
    /// <summary>How many suitcases its "Invoke" throws.</summary>
    public const int PIECE_NUM = 3;
}
