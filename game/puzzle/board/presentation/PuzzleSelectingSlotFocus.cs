namespace Brindlecourt;

/// <summary>Marks the selected cell.</summary>
public sealed class PuzzleSelectingSlotFocus : Behaviour
{
    [FromTemplate] private SpriteRenderer _spriteRenderer = null!;

    public void OnChangeSelectingSlot(PuzzleSlot? selectedSlot)
    {
        Object.SetActive(selectedSlot != null);
        if (selectedSlot != null)
        {
            Object.Position = selectedSlot.Object.Position;
        }
    }

    protected override void OnCreate()
    {
        OrderInLayerUpdater.Update(_spriteRenderer, (int)PuzzleSortingLayerType.BackOfPiece);
        Object.SetActive(false);
    }
}
