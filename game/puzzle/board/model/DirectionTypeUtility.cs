/*
 * Turns directions into steps on the grid and pairs of cells back into directions. Y grows toward
 * Top and X toward Right, and every method here has to agree on that. The methods keep no state;
 * only Advance changes its argument, the others return a new value.
 */
namespace Brindlecourt;

/// <summary>Steps from cell to cell.</summary>
public static class DirectionTypeUtility
{
    public static void Advance(ref Vector2Int position, DirectionType directionType, int distance) =>
        position = GetAdvancedVector2Int(position, directionType, distance);

    /// <summary>
    /// A negative distance walks the opposite way. A value outside the enum throws here, whereas
    /// the other switches fall back to a default direction.
    /// </summary>
    public static Vector2Int GetAdvancedVector2Int(Vector2Int position, DirectionType directionType, int distance) =>
        directionType switch
        {
            DirectionType.Top => position with { Y = position.Y + distance },
            DirectionType.Bottom => position with { Y = position.Y - distance },
            DirectionType.Left => position with { X = position.X - distance },
            DirectionType.Right => position with { X = position.X + distance },
            _ => throw new ArgumentOutOfRangeException(nameof(directionType), directionType, null),
        };

    /// <summary>Whether two cells share a side, or are the same.</summary>
    public static bool IsNeighbor(Vector2Int positionA, Vector2Int positionB) =>
        Math.Abs(positionA.X - positionB.X) + Math.Abs(positionA.Y - positionB.Y) <= 1;

    /// <summary>
    /// The default stands for Right.
    /// </summary>
    public static DirectionType GetReverseDirectionType(DirectionType directionType) => directionType switch
    {
        DirectionType.Top => DirectionType.Bottom,
        DirectionType.Bottom => DirectionType.Top,
        DirectionType.Left => DirectionType.Right,
        _ => DirectionType.Left,
    };

    /// <summary>The way from one cell toward another; a tie between the axes counts as horizontal.</summary>
    public static DirectionType GetDirectionType(Vector2Int positionA, Vector2Int positionB)
    {
        // From (0,0) to (1,2) the vertical distance is greater, 2 against 1, which gives Top; to
        // (2,2) it is a tie, which gives Right. Two equal cells end up as Left, so callers should
        // pass different ones.
        if (Math.Abs(positionB.Y - positionA.Y) > Math.Abs(positionB.X - positionA.X))
        {
            return positionB.Y > positionA.Y ? DirectionType.Top : DirectionType.Bottom;
        }

        return positionB.X > positionA.X ? DirectionType.Right : DirectionType.Left;
    }

    /// <summary>
    /// The default stands for Top.
    /// </summary>
    public static Vector2Int DirectionTypeToVector2Int(DirectionType directionType) => directionType switch
    {
        DirectionType.Bottom => new Vector2Int(0, -1),
        DirectionType.Left => new Vector2Int(-1, 0),
        DirectionType.Right => new Vector2Int(1, 0),
        _ => new Vector2Int(0, 1),
    };

    public static Vector2 DirectionTypeToVector2(DirectionType directionType)
    {
        var step = DirectionTypeToVector2Int(directionType);
        return new Vector2(step.X, step.Y);
    }
}
