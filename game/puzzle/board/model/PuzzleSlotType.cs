namespace Brindlecourt;

/// <summary>The kind of a cell. Stored as numbers.</summary>
public enum PuzzleSlotType
{
    Normal,
    NotPut,
    PassThrough,
    BeltConveyor,
    TransparentBeltConveyor,
    DamageReleaseSlot,
    TransparentDamageReleaseSlot,
    DamageReleasePassThroughSlot,
    AutoMovePieceSlot,
    TransparentCoverSlot,
    ColorChangeSlot,
}
