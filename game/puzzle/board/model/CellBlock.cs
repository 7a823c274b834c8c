namespace Brindlecourt;

/// <summary>The cells of a rectangle on the board, column by column from its lower left.</summary>
public static class CellBlock
{
    /// <summary>Both corners belong to it.</summary>
    public static List<Vector2Int> Between(Vector2Int min, Vector2Int max)
    {
        var positions = new List<Vector2Int>();
        for (var x = min.X; x <= max.X; x++)
        {
            for (var y = min.Y; y <= max.Y; y++)
            {
                positions.Add(new Vector2Int(x, y));
            }
        }

        return positions;
    }

    /// <summary>Two by two cells, on which most areas stand.</summary>
    public static List<Vector2Int> Square(Vector2Int min) => Between(min, new Vector2Int(min.X + 1, min.Y + 1));

    public static bool IsOverlapped(List<Vector2Int> positionsA, List<Vector2Int> positionsB) => positionsA.Exists(positionsB.Contains);
}
