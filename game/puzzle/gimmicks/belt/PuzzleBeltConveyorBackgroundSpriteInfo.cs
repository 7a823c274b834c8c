using static Brindlecourt.DirectionType;

namespace Brindlecourt;

/// <summary>The tiles of a belt. Straight ones show which way it runs; a bend serves both ways.</summary>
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

    /// <param name="fromDirection">The side of the cell on which the belt comes in.</param>
    /// <param name="toDirection">The side on which it leaves.</param>
    public Sprite? GetSprite(DirectionType fromDirection, DirectionType toDirection) => (fromDirection, toDirection) switch
    {
        (Left, Right) => _leftToRightSprite,
        (Right, Left) => _rightToLeftSprite,
        (Bottom, Top) => _bottomToTopSprite,
        (Top, Bottom) => _topToBottomSprite,
        (Right, Bottom) or (Bottom, Right) => _rightToBototmSprite,
        (Bottom, Left) or (Left, Bottom) => _bottomToLeftSprite,
        (Top, Right) or (Right, Top) => _topToRightSprite,
        (Left, Top) or (Top, Left) => _leftToTopSprite,
        _ => null,
    };
}
