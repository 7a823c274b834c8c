namespace Brindlecourt;

/// <summary>What the board gives the player for a continue or a support item. A bomb has the number of its size.</summary>
public enum PuzzleBenefitsPieceType
{
    SmallBomb,
    MediumBomb,
    LargeBomb,
    OversizedBomb,
    OneColorEraser,
}
