using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>A picture under the hidden floors, and how it lies there.</summary>
public sealed class PuzzleHiddenObjectSetting
{
    /// <summary>The cell in which its footprint begins.</summary>
    [JsonPropertyName("_position")] public Vector2Int Position { get; init; }

    /// <summary>0 covers 1 by 2 cells, 1 covers 2 by 4, and 2 covers 3 by 5.</summary>
    [JsonPropertyName("_sizeNo")] public int SizeNo { get; init; }

    /// <summary>The way in which its long side runs.</summary>
    [JsonPropertyName("_directionType")] public DirectionType DirectionType { get; init; }

    /// <summary>
    /// The cells that it covers, from its own cell outwards and column by column. The footprint turns clockwise with the direction.
    /// </summary>
    public List<Vector2Int> GetFloorPositionList()
    {
        var (longSide, shortSide) = SizeNo switch
        {
            1 => (4, 2),
            2 => (5, 3),
            _ => (2, 1),
        };
        var (columns, rows) = DirectionType switch
        {
            DirectionType.Top => (-shortSide, longSide),
            DirectionType.Right => (longSide, shortSide),
            DirectionType.Bottom => (shortSide, -longSide),
            DirectionType.Left => (-longSide, -shortSide),
            _ => (1, 1),
        };
        var positions = new List<Vector2Int>();
        for (var x = 0; x != columns; x += Math.Sign(columns))
        {
            for (var y = 0; y != rows; y += Math.Sign(rows))
            {
                positions.Add(new Vector2Int(Position.X + x, Position.Y + y));
            }
        }

        return positions;
    }
}
