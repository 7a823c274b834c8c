namespace Brindlecourt;

/// <summary>A gap in the board that pieces fall through.</summary>
public sealed class PuzzlePassThroughSlot : PuzzleSlot
{
    public override void Init(PuzzleSlotInfo slotInfo)
    {
        base.Init(slotInfo);
        OrderInLayerUpdater.Update(_spriteRenderer, (int)PuzzleSortingLayerType.PassThroughSlot);
    }
}
