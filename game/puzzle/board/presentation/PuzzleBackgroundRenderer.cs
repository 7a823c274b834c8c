namespace Brindlecourt;

/// <summary>The ground behind a part of the board, as one picture.</summary>
public abstract class PuzzleBackgroundRenderer : NineSliceSpriteRenderer
{
    private const int SlotPixels = 80;

    public abstract void Init(PuzzleStage stage);

    /// <summary>Lays it under all cells of these kinds.</summary>
    protected void CreateNineSliceSprite(
        PuzzleStage stage, PuzzleSortingLayerType layerType, IReadOnlyCollection<PuzzleSlotType> enabledSlotTypes)
    {
        var positions = new List<Vector2Int>();
        stage.SlotSet.ExecuteActionInAllSlot(slot =>
        {
            if (slot != null && enabledSlotTypes.Contains(slot.SlotType))
            {
                positions.Add(slot.Position);
            }
        });
        var max = stage.SlotSet.PositionMax;
        Object.LocalPosition = stage.SlotSet.Object.LocalPosition + (new Vector2(max.X, max.Y) * (PuzzleSizeConfig.SLOT / 2f));
        CreateNineSliceSprite(SlotPixels, max, positions, (int)layerType);
    }
}
