/*
 * Maps the sides at which a band enters and leaves a cell to the tile drawn there, through one
 * switch over the pair.
 */
using static Brindlecourt.DirectionType;

namespace Brindlecourt;

/// <summary>The tiles of a band that runs through cells. Straight ones show its direction, bends serve both.</summary>
public sealed class PuzzleBeltConveyorBackgroundSpriteInfo
{
    [FromTemplate] private Sprite _rightToBototmSprite = null!;
    [FromTemplate] private Sprite _leftToRightSprite = null!;
    [FromTemplate] private Sprite _bottomToLeftSprite = null!;
    [FromTemplate] private Sprite _bottomToTopSprite = null!;
    [FromTemplate] private Sprite _topToBottomSprite = null!;
    [FromTemplate] private Sprite _topToRightSprite = null!;
    [FromTemplate] private Sprite _rightToLeftSprite = null!;
    [FromTemplate] private Sprite _leftToTopSprite = null!;

    /// <summary>
    /// Order matters only on a straight run: (Left, Right) and (Right, Left) give different tiles,
    /// while (Right, Bottom) and (Bottom, Right) share one. A pair that is not listed, such as the
    /// same side twice, gives null, so the caller has to allow for no tile.
    /// </summary>
    public Sprite? GetSprite(DirectionType fromDirection, DirectionType toDirection) => (fromDirection, toDirection) switch
    {
        (Right, Bottom) or (Bottom, Right) => _rightToBototmSprite,
        (Bottom, Left) or (Left, Bottom) => _bottomToLeftSprite,
        (Top, Right) or (Right, Top) => _topToRightSprite,
        (Left, Top) or (Top, Left) => _leftToTopSprite,
        (Left, Right) => _leftToRightSprite,
        (Right, Left) => _rightToLeftSprite,
        (Bottom, Top) => _bottomToTopSprite,
        (Top, Bottom) => _topToBottomSprite,
        _ => null,
    };
}
