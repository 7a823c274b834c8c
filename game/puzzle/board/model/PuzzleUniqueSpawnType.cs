namespace Brindlecourt;

/// <summary>What a single spawn cell may be told to make. Stored as numbers; related to the other spawn kinds by name.</summary>
public enum PuzzleUniqueSpawnType
{
    NotUnique,
    BasicGreen,
    BasicRed,
    BasicYellow,
    BasicBlue,
    BasicPurple,
    BasicPink,
    ObstaclePiece,
    FallingQuotaPiece,
    SniperPiece,
    TimeLimitPiece,
    InclusionPiece,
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
}
