namespace Brindlecourt;

/// <summary>
/// Why a cell is locked. The kinds from DamageReleaseSlot on belong to cells and areas and last for many turns.
/// </summary>
public enum PuzzleSlotLockType
{
    None,
    Replace,
    Fall,
    Match,
    VanishOfGoalAnimation,
    AffectedToAdjacentMatch,
    NoDamageBlast,
    DamageBlast,
    DamageBlockPiece,
    ReleaseUnderPiece,
    AppearBomb,
    BombAppearTrigger,
    ExplodeAnimation,
    ChangePiece,
    BasicPieceProduction,
    InvokeSniperPiece,
    AppearOneColorEraser,
    WaitAutoPlayOneColorEraser,
    PlayOneColorEraser,
    OneColorEraserTarget,
    SniperPieceTarget,
    TimeOverLimitPiece,
    SwapPieces,
    EraseCrossPieces,
    OneDirectionEraserPieceTarget,
    DamageReleaseSlot,
    ConditionReleaseArea,
    AllPieceEraserArea,
    HiddenObjectArea,
    FallingQuotaPieceArea,
    ConnectionArea,
}
