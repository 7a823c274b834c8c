namespace Brindlecourt;

/// <summary>A mat for mice. No other piece comes onto it.</summary>
public sealed class PuzzleAutoMovePieceSlot : PuzzleSlot
{
    public override void Init(PuzzleSlotInfo slotInfo)
    {
        base.Init(slotInfo);
        OrderInLayerUpdater.Update(_spriteRenderer, (int)PuzzleSortingLayerType.AutoMovePieceSlot);
    }
}
