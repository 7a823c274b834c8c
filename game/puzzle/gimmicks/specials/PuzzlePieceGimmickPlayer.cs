namespace Brindlecourt;

/// <summary>Sets off the special pieces that the player taps, swaps or erases.</summary>
public static class PuzzlePieceGimmickPlayer
{
    /// <summary>False when the cell's piece does nothing by itself.</summary>
    /// <param name="isSelectContinuous">Whether the player tapped a piece that was selected already.</param>
    /// <param name="unlockSlotAction">Called before a piece goes off.</param>
    public static bool PlayIfNeeded(PuzzleStage stage, PuzzleSlot targetSlot, bool isSelectContinuous, Action? unlockSlotAction) =>
        false;

    /// <summary>After a swap of these two.</summary>
    public static void PlayIfNeeded(PuzzleStage stage, PuzzleSlot slotA, PuzzleSlot slotB)
    {
    }
}
