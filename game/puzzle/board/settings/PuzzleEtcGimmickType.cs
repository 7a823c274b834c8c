namespace Brindlecourt;

/// <summary>The gimmicks that are not pieces. Their names are part of save keys.</summary>
public enum PuzzleEtcGimmickType
{
    None,
    HiddenObject,
    BreedingFloor,
    ConditionReleaseArea,
    AllEraserArea,
    DamageReleaseSlot,
    HiddenSniperObject,
    HiddenObjectArea,
    DamageReleasePassThroughSlot,
    UniqueSpawn,
    FallingQuotaPieceArea,
    ConnectionArea,
    TransparentCoverSlot,
    SealedPieceProductionArea,
    ColorChangeSlot,
    TransparentCoverProductionArea,
}
