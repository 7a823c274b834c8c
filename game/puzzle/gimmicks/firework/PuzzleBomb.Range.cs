namespace Brindlecourt;

public sealed partial class PuzzleBomb
{
    private static readonly DirectionType[] Directions = Enum.GetValues<DirectionType>();

    public List<Vector2Int> GetExplosionRange(Vector2Int centerPosition, bool isDelete) =>
        GetExplosionRange(centerPosition, BombType, isDelete);

    /// <summary>The cells around a bomb, also those outside the board. Its own cell is not among them.</summary>
    /// <param name="isDelete">Whether only those that are hit are meant, or all that feel the explosion.</param>
    public static List<Vector2Int> GetExplosionRange(Vector2Int centerPosition, PuzzleBombType bombRank, bool isDelete)
    {
        if (!isDelete)
        {
            return GetExplosionRange(centerPosition, (int)bombRank + 3);
        }

        return bombRank == PuzzleBombType.Small
            ? [.. Directions.Select(direction => DirectionTypeUtility.GetAdvancedVector2Int(centerPosition, direction, 1))]
            : GetExplosionRange(centerPosition, (int)bombRank);
    }

    /// <summary>The square up to that distance, with three more cells beyond the middle of each side to make it rounder.</summary>
    public static List<Vector2Int> GetExplosionRange(Vector2Int centerPosition, int distance)
    {
        var range = new List<Vector2Int>();
        for (var x = -distance; x <= distance; x++)
        {
            for (var y = -distance; y <= distance; y++)
            {
                if ((x, y) != (0, 0))
                {
                    range.Add(new Vector2Int(centerPosition.X + x, centerPosition.Y + y));
                }
            }
        }

        foreach (var direction in Directions)
        {
            var middle = DirectionTypeUtility.GetAdvancedVector2Int(centerPosition, direction, distance + 1);
            var (first, second) = direction is DirectionType.Top or DirectionType.Bottom
                ? (DirectionType.Left, DirectionType.Right)
                : (DirectionType.Top, DirectionType.Bottom);
            range.Add(middle);
            range.Add(DirectionTypeUtility.GetAdvancedVector2Int(middle, first, 1));
            range.Add(DirectionTypeUtility.GetAdvancedVector2Int(middle, second, 1));
        }

        return range;
    }
}
