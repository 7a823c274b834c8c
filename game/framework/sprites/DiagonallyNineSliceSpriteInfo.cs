/*
 * Chooses the tile for a grid point from the four cells that meet there. Each occupied cell sets
 * one bit, and the combined value from 1 to 15 picks the tile, while 0 gives null. The field names
 * tell where the occupied cells are, not which side of the frame the tile draws.
 */
namespace Brindlecourt;

/// <summary>The tiles of a frame, each for one way in which cells can lie around a grid point.</summary>
public class DiagonallyNineSliceSpriteInfo
{
    /// <summary>
    /// Only the cell to the lower right is occupied (4), so the point is the upper left corner of
    /// that cell.
    /// </summary>
    [FromTemplate] protected Sprite? _onlyRightBototmSprite;
    [FromTemplate] protected Sprite? _bothBototmSprite;
    [FromTemplate] protected Sprite? _onlyLeftBototmSprite;
    /// <summary>
    /// Both cells on the right, 1 + 4 = 5: the point lies on a left edge.
    /// </summary>
    [FromTemplate] protected Sprite? _bothRightprite;
    [FromTemplate] protected Sprite? _allSprite;
    [FromTemplate] protected Sprite? _bothLeftSprite;
    [FromTemplate] protected Sprite? _onlyRightTopSprite;
    [FromTemplate] protected Sprite? _bothTopSprite;
    [FromTemplate] protected Sprite? _onlyLeftTopSprite;
    /// <summary>
    /// Three cells, 1 + 4 + 8 = 13: an inward corner.
    /// </summary>
    [FromTemplate] protected Sprite? _exceptLeftTopSprite;
    [FromTemplate] protected Sprite? _exceptRightTopSprite;
    [FromTemplate] protected Sprite? _exceptLeftBottomSprite;
    [FromTemplate] protected Sprite? _exceptRightBottomSprite;
    /// <summary>
    /// Two cells that touch only at this point, 1 + 8 = 9.
    /// </summary>
    [FromTemplate] protected Sprite? _rightTopAndLeftBototmSprite;
    [FromTemplate] protected Sprite? _leftTopAndRightBototmSprite;

    /// <summary>Where there are cells.</summary>
    [Flags]
    public enum FourDirections
    {
        /// <summary>
        /// GetSprite switches on the bare numbers, so these values and its cases must change
        /// together.
        /// </summary>
        RightTop = 1,
        LeftTop = 2,
        RightBottom = 4,
        LeftBottom = 8,
    }

    /// <summary>None where no cell is near.</summary>
    public Sprite? GetSprite(FourDirections enabledDirections) => (int)enabledDirections switch
    {
        1 => _onlyRightTopSprite,
        2 => _onlyLeftTopSprite,
        3 => _bothTopSprite,
        4 => _onlyRightBototmSprite,
        5 => _bothRightprite,
        6 => _leftTopAndRightBototmSprite,
        7 => _exceptLeftBottomSprite,
        8 => _onlyLeftBototmSprite,
        9 => _rightTopAndLeftBototmSprite,
        10 => _bothLeftSprite,
        11 => _exceptRightBottomSprite,
        12 => _bothBototmSprite,
        13 => _exceptLeftTopSprite,
        14 => _exceptRightTopSprite,
        15 => _allSprite,
        _ => null,
    };
}
