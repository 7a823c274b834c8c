namespace Brindlecourt;

/// <summary>The lessons of the first stages, in the order in which they are taught. The names are part of save keys.</summary>
public enum PuzzleBasicOperationType
{
    TreeMatch,
    Clear,
    FourMatch1,
    SwipeSmallBomb,
    FourMatch2,
    TapSmallBomb,
    FiveMatch,
    MediumBomb,
    ActionCount,
    LargeBomb,
    Gauge,
    OneColorEraser,
    OversizedBomb,
}
