namespace Brindlecourt;

/// <summary>The head start for stages cleared in a row: pieces on the board, or more moves.</summary>
public enum ContinuousClearBonusType
{
    None = 0,
    OneColorEraser = 1,
    AddActionCount = 2,
    SmallBomb = 3,
    MediumBomb = 4,
    LargeBomb = 5,
    OversizedBomb = 6,
}
