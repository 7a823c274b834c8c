/*
 * Tells the base class which tile belongs at _slotPosition, by looking up the four cells around
 * it. Cells 0 to 2 on an axis have the corner points 0 to 3, so a largest position of 2 needs two
 * more tiles, four in all.
 */
namespace Brindlecourt;

/// <summary>Frames any set of cells. A grid point is the lower left corner of the cell with its number.</summary>
public sealed class DiagonallyNineSliceSpriteSynthesizer(
    DiagonallyNineSliceSpriteInfo spriteInfo, IEnumerable<Vector2Int> enabledPositionList)
    : NineSliceSpriteSynthesizer(additionalSize: 2)
{
    private readonly HashSet<Vector2Int> _enabledPositionList = [.. enabledPositionList];

    protected override Sprite? GetSprite()
    {
        var (x, y) = _slotPosition;
        // With only cell (0, 0) occupied, point (1, 1) finds it at (x - 1, y - 1) and gets
        // LeftBottom, 8.
        return spriteInfo.GetSprite(
            At(x, y, DiagonallyNineSliceSpriteInfo.FourDirections.RightTop)
            | At(x - 1, y, DiagonallyNineSliceSpriteInfo.FourDirections.LeftTop)
            | At(x - 1, y - 1, DiagonallyNineSliceSpriteInfo.FourDirections.LeftBottom)
            | At(x, y - 1, DiagonallyNineSliceSpriteInfo.FourDirections.RightBottom));
    }

    private DiagonallyNineSliceSpriteInfo.FourDirections At(int x, int y, DiagonallyNineSliceSpriteInfo.FourDirections direction) =>
        _enabledPositionList.Contains(new Vector2Int(x, y)) ? direction : default;
}
