namespace Brindlecourt;

/// <summary>What comes with more moves when a lost stage goes on.</summary>
public enum PuzzleContinueBenefitsType
{
    ActionCount,
    TimeLimitPiece,
    SmallBomb,
    MediumBomb,
    LargeBomb,
    OversizedBomb,
    OneColorEraser,
}
