using static Brindlecourt.PuzzleSlotType;

namespace Brindlecourt;

/// <summary>Small questions about one cell.</summary>
public static class PuzzleSlotUtility
{
    /// <summary>The progress at which a damage-release cell opens.</summary>
    private const int ReleasedProgress = 3;

    /// <summary>Whether cells of the kind hold pieces.</summary>
    public static bool CanPutPiece(PuzzleSlotType slotType) =>
        slotType is Normal or BeltConveyor or DamageReleaseSlot or TransparentCoverSlot or ColorChangeSlot;

    public static bool CanPutPiece(PuzzleSlotInfo slotInfo) => CanPutPiece(slotInfo.SlotType);

    /// <summary>Whether pieces fall through cells of the kind.</summary>
    public static bool CanPassPiece(PuzzleSlotType slotType) =>
        CanPutPiece(slotType) || slotType is PassThrough or DamageReleasePassThroughSlot;

    /// <summary>Whether the player can touch the cell when the stage starts; false for none.</summary>
    public static bool CanTouch(PuzzleSlotInfo? slotInfo) =>
        slotInfo != null && CanPutPiece(slotInfo)
        && (slotInfo.SlotType != DamageReleaseSlot || slotInfo.IntValue == ReleasedProgress);
}
