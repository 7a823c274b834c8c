namespace Brindlecourt;

/// <summary>Cuts cells of the board out of what a mask covers, for lessons and tools.</summary>
public static class PuzzleStageMaskCreator
{
    /// <summary>Few pixels do: a mask is cut where they blend to half, and that is sharp at any size.</summary>
    private const float Scale = 0.25f;

    /// <summary>The edge of a cell in the mask's pixels.</summary>
    private const int SlotSize = (int)(80 * Scale);

    /// <param name="stageMask">Its range holds the cover and nothing of the board.</param>
    /// <param name="isTargetSlot">Is also asked for places without a cell.</param>
    /// <returns>The mean row of the cells.</returns>
    public static float Create(SpriteMask stageMask, PuzzleStage stage, Func<PuzzleSlot?, bool> isTargetSlot)
    {
        var positions = new List<Vector2Int>();
        stage.SlotSet.ExecuteActionInAllSlot(slot =>
        {
            if (isTargetSlot(slot) && slot != null)
            {
                positions.Add(slot.Position);
            }
        });
        Create(stageMask, stage, positions);
        return (float)positions.Select(static position => position.Y).DefaultIfEmpty().Average();
    }

    public static void Create(SpriteMask stageMask, PuzzleStage stage, List<Vector2Int> targetPositionList)
    {
        // The picture ends one empty cell beyond the board.
        var (columns, rows) = (stage.SlotSet.PositionMax.X + 2, stage.SlotSet.PositionMax.Y + 2);
        var width = columns * SlotSize;
        var pixels = new uint[width * rows * SlotSize];
        foreach (var position in targetPositionList)
        {
            for (var row = 0; row < SlotSize; row++)
            {
                pixels.AsSpan((((position.Y * SlotSize) + row) * width) + (position.X * SlotSize), SlotSize).Fill(uint.MaxValue);
            }
        }

        stageMask.Sprite = Sprite.FromPixels(nameof(PuzzleStageMaskCreator), width, rows * SlotSize, pixels, Scale);
        stageMask.Object.Position = stage.SlotSet.SlotPositionToWorldPosition(default)
            + (new Vector2(columns - 1, rows - 1) * PuzzleSizeConfig.SLOT / 2f);
    }
}
