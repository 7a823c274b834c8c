namespace Brindlecourt;

/// <summary>
/// What may fall in from above. Stored as numbers; a digit at the end names the endurance that the piece starts with.
/// </summary>
public enum PuzzleSpwanPieceType
{
    BasicGreen,
    BasicRed,
    BasicYellow,
    BasicBlue,
    BasicPurple,
    BasicPink,
    ObstaclePiece,
    SniperPiece,
    TimeLimitPiece,
    FallingQuotaPiece,
    InclusionPiece,
    InterferenceGoalBasicPiece,
    ColorChangePiece,
    HardObstaclePiece,
    HardObstaclePiece2,
    HardObstaclePiece1,
    HardObstaclePieceRandom,
    DurabilityObstaclePiece,
    DurabilityObstaclePiece1,
    DurabilityObstaclePieceRandom,
    DurabilitySniperPiece,
    DurabilitySniperPiece2,
    DurabilitySniperPiece1,
    DurabilitySniperPieceRandom,
    SwitchingQuotaPiece,
    SwitchingQuotaPieceClose,
    SwitchingQuotaPieceRandom,
    None,
}
