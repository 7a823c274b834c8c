namespace Brindlecourt;

/// <summary>A closed box on the board with an all-piece eraser in it.</summary>
public sealed class PuzzleAllPieceEraserArea : Behaviour
{
    /// <summary>How many colours keep the box closed. Stored as a number.</summary>
    public enum ColorsType
    {
        Four,
        Five,
        Six,
    }
}
