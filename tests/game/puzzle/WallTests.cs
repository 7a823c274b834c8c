namespace Brindlecourt.Tests;

public sealed class WallTests
{
    // Cells (2, 2) and (3, 3) with the corners (3, 2) and (2, 3).
    [Theory]
    [InlineData(false, "2,2 Right")]
    [InlineData(true, "2,2 Right", "2,2 Top")]
    [InlineData(true, "2,2 Right", "2,3 Right")]
    [InlineData(false, "2,2 Right", "3,2 Top")]      // the way over the other corner is open
    public void A_corner_is_closed_when_both_ways_round_it_are_cut(bool isClosed, params string[] walls)
    {
        var stage = Build(walls);
        Assert.Equal(isClosed, stage.MoatSetting.ExistMoat(new Vector2Int(2, 2), new Vector2Int(3, 3)));
        Assert.Equal(isClosed, stage.MoatSetting.ExistMoat(new Vector2Int(3, 3), new Vector2Int(2, 2)));
    }

    [Fact]
    public void A_wall_stands_between_two_neighbours_and_nowhere_else()
    {
        var walls = Build("4,5 Top").MoatSetting;
        Assert.True(walls.ExistMoat(new Vector2Int(4, 6), new Vector2Int(4, 5)));
        Assert.False(walls.ExistMoat(new Vector2Int(4, 4), new Vector2Int(4, 6)));

        Assert.True(walls.ExistOnMoat(new Vector2Int(4, 2), maxY: 6));
        Assert.False(walls.ExistOnMoat(new Vector2Int(4, 2), maxY: 5));
        Assert.False(walls.ExistOnMoat(new Vector2Int(4, 6), maxY: 12));
    }

    [Fact]
    public void A_cell_is_the_end_of_one_warp_only()
    {
        var warps = new PuzzleWarpSetting();
        warps.Add(new Vector2Int(0, 0), new Vector2Int(1, 9));
        warps.Add(new Vector2Int(2, 0), new Vector2Int(3, 9));
        warps.Add(new Vector2Int(0, 0), new Vector2Int(3, 9));
        Assert.Equal(new Vector2Int(3, 9), Assert.Single(warps.InfoList).ExitPosition);
    }

    private static PuzzleStageSetting Build(params string[] walls)
    {
        var stage = new PuzzleStageSetting();
        foreach (var wall in walls)
        {
            stage.ChangeMoatState(new Vector2Int(wall[0] - '0', wall[2] - '0'), Enum.Parse<DirectionType>(wall[4..]));
        }

        return stage;
    }
}
