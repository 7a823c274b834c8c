namespace Brindlecourt.Tests;

public sealed class BoardGeometryTests
{
    [Theory]
    [InlineData(2, 3, 2, 3, DirectionType.Left)]
    [InlineData(0, 0, 1, 1, DirectionType.Right)]
    [InlineData(0, 0, -1, 1, DirectionType.Left)]
    [InlineData(0, 0, 1, 2, DirectionType.Top)]
    [InlineData(0, 0, 1, -2, DirectionType.Bottom)]
    public void The_direction_between_cells_is_vertical_only_when_the_rows_lie_further_apart(
        int fromX, int fromY, int toX, int toY, DirectionType expected) =>
        Assert.Equal(expected, DirectionTypeUtility.GetDirectionType(new Vector2Int(fromX, fromY), new Vector2Int(toX, toY)));

    [Fact]
    public void A_step_forth_and_a_step_back_lead_home()
    {
        foreach (var direction in Enum.GetValues<DirectionType>())
        {
            var position = new Vector2Int(0, 5);
            DirectionTypeUtility.Advance(ref position, direction, 2);
            var step = DirectionTypeUtility.DirectionTypeToVector2Int(direction);
            Assert.Equal(new Vector2Int(2 * step.X, 5 + (2 * step.Y)), position);
            Assert.Equal(new Vector2Int(0, 5), DirectionTypeUtility.GetAdvancedVector2Int(
                position, DirectionTypeUtility.GetReverseDirectionType(direction), 2));
        }
    }

    [Fact]
    public void Cells_are_walked_in_the_order_in_which_their_places_came_in()
    {
        var cells = new PuzzlePositionDictionary<string>();
        foreach (var (x, y) in new[] { (2, 0), (0, 1), (2, 1), (0, 0) })
        {
            cells[new Vector2Int(x, y)] = $"{x}{y}";
        }

        Assert.Equal(["20", "21", "01", "00"], cells);

        cells.Replace(new Vector2Int(2, 0), new Vector2Int(2, 1));
        Assert.Equal(["21", "20", "01", "00"], cells);

        // A cell without a partner moves and leaves nothing behind.
        cells.Replace(new Vector2Int(0, 1), new Vector2Int(5, 5));
        Assert.Equal(["21", "20", "00", "01"], cells);
        Assert.Null(cells[new Vector2Int(0, 1)]);

        // An emptied column keeps its place, and a new cell takes the place that was freed last.
        cells.Remove(new Vector2Int(2, 0));
        cells.Remove(new Vector2Int(2, 1));
        cells[new Vector2Int(2, 7)] = "27";
        Assert.Equal(["27", "00", "01"], cells);
        cells[new Vector2Int(2, 0)] = "new";
        Assert.Equal(["new", "27", "00", "01"], cells);
    }
}
