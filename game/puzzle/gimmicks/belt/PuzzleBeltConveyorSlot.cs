namespace Brindlecourt;

/// <summary>A tray on a belt. At the end of each turn it moves to the next cell, with what lies on it.</summary>
public class PuzzleBeltConveyorSlot : PuzzleSlot
{
    /// <summary>The kind that rides along unseen, and holds nothing.</summary>
    protected virtual PuzzleSlotType TransparentSlotType => PuzzleSlotType.TransparentBeltConveyor;

    public override void Init(PuzzleSlotInfo slotInfo)
    {
        base.Init(slotInfo);
        _spriteRenderer.IsEnabled = SlotType != TransparentSlotType;
        OrderInLayerUpdater.Update(_spriteRenderer, (int)PuzzleSortingLayerType.BeltConveyor);
    }

    /// <summary>It has arrived at the next cell. The way on belongs to that cell, not to the tray.</summary>
    /// <param name="positionRelationshipDict">The next cell of each cell of the belts.</param>
    public virtual void UpdatePosition(IReadOnlyDictionary<Vector2Int, Vector2Int> positionRelationshipDict)
    {
        Position = RelatedPosition;
        RelatedPosition = positionRelationshipDict[Position];
    }
}
