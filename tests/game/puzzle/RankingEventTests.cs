namespace Brindlecourt.Tests;

public sealed class RankingEventTests
{
    [Fact]
    public void Points_show_where_they_were_made_and_not_where_an_eraser_made_none()
    {
        using var board = new TestBoard("*BYG/GRRY/RYGK");
        board.Stage.Score.ShowPointsOf(RankingEventGoalType.PieceRed);
        Assert.Equal("..YG/GRRY/RYGK", board.Swap(0, 2, DirectionType.Right).Rest());

        board.Swap(0, 0, DirectionType.Top).Rest();
        board.Run(0.25);
        var points = World.Find<PuzzleRankingEventScoreProduction>()!;
        Assert.Equal(board[1, 1].Object.Position.Y, points.Object.Position.Y, 0.001f);
    }
}
