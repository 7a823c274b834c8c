/*
 * Gathers the cells of its slot types, has the synthesizer join their tiles into one sprite, and
 * centres that sprite on the board. The picture is made only in Init, so the cells must be in the
 * slot set by then.
 */
namespace Brindlecourt;

/// <summary>The belts under their trays, or the rails under their drawers.</summary>
public sealed class PuzzleBeltConveyorBackgroundRenderer : Behaviour
{
    private const string PARENT_NAME = "BeltConveyorBackground";
    private const int SlotPixels = 80;

    [FromTemplate] private PuzzleBeltConveyorBackgroundSpriteInfo _backgroundSpriteInfo = null!;
    [FromTemplate] private SpriteRenderer _spriteRenderer = null!;

    /// <summary>The kinds of cells that ride on these belts.</summary>
    [FromTemplate] private PuzzleSlotType[] _slotTypes = [];

    public void Init(PuzzleStage stage)
    {
        var max = stage.SlotSet.PositionMax;
        List<PuzzleSlot> slots = [.. _slotTypes.SelectMany(stage.SlotSet.GetSlotList)];
        Object.Name = PARENT_NAME;
        // Halfway between cell (0, 0) and the highest cell: with a maximum of (8, 8), the centre
        // of cell (4, 4).
        Object.Position = (stage.SlotSet.SlotPositionToWorldPosition(default) + stage.SlotSet.SlotPositionToWorldPosition(max)) / 2f;
        _spriteRenderer.Sprite = new PuzzleBeltConveyorBackgroundSpriteSynthesizer(_backgroundSpriteInfo, slots).Synthesis(SlotPixels, max);
        _spriteRenderer.Masking = Masking.VisibleOutside;
        OrderInLayerUpdater.Update(_spriteRenderer, (int)PuzzleSortingLayerType.BeltConveyorBackground);
    }
}
