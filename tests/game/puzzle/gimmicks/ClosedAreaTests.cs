using static Brindlecourt.MatchingPuzzlePieceType;

namespace Brindlecourt.Tests;

/// <summary>Fences, sun boxes, scarves and lanterns: what keeps its cells until it has had enough.</summary>
public sealed class ClosedAreaTests
{
    [Theory]
    [InlineData(3, Pink, true)]
    [InlineData(4, Pink, false)]
    [InlineData(3, Red, false)]
    public void A_fence_opens_for_the_pieces_that_no_goal_wants(int wanted, MatchingPuzzlePieceType goalColor, bool opens)
    {
        using var board = new TestBoard(
            "B../RRR",
            goal: new PuzzleGoalInfo { MatchingPieceType = goalColor, Num = 9 },
            arrange: stage => stage.ConditionReleaseAreaSetting.CreateNewInfo(new(0, 1), new(1, 1), Red, wanted));
        board.Stage.MatchIfNeeded();

        Assert.Equal(opens ? ".../B.." : "B../...", board.Rest());
        Assert.Equal(opens ? 1f : 0.8f, board[1, 1].Object.LocalScale.X, 3);
    }

    [Fact]
    public void The_second_fence_gets_what_the_first_one_does_not_need()
    {
        using var board = new TestBoard("B.G/RRR", arrange: stage =>
        {
            stage.ConditionReleaseAreaSetting.CreateNewInfo(new(0, 1), new(0, 1), Red, 1);
            stage.ConditionReleaseAreaSetting.CreateNewInfo(new(2, 1), new(2, 1), Red, 5);
        });
        board.Stage.MatchIfNeeded();

        Assert.Equal("..G/B..", board.Rest());
        Assert.Equal([0, 3], board.Stage.Setting.ConditionReleaseAreaSetting.InfoList.Select(info => info.TargetPieceNum));
    }

    // The colours are those by which the build checks a stage.
    [Theory]
    [InlineData(PuzzleAllPieceEraserArea.ColorsType.Four, 4)]
    [InlineData(PuzzleAllPieceEraserArea.ColorsType.Five, 5)]
    [InlineData(PuzzleAllPieceEraserArea.ColorsType.Six, 6)]
    public void A_sun_box_fires_once_when_all_its_colours_have_matched_beside_it(PuzzleAllPieceEraserArea.ColorsType type, int colorNum)
    {
        using var board = new TestBoard("RGB/GR1", arrange: stage => stage.AllPieceEraserAreaSetting.ChangeInfo(new(0, 0), type));
        var colors = PuzzleColorRing.GetColors(colorNum);
        MatchBeside(board, 2, 0, [.. colors[2..], colors[2]]);
        board.Tap(2, 0);
        Assert.Equal("RG./GR.", board.Rest());
        Assert.False(board[0, 0].Piece!.Object.IsActive);

        board.Combos.Clear();
        MatchBeside(board, 2, 0, colors[..2]);
        Assert.Equal(".../...", board.Rest());
        Assert.Single(board.Combos);
    }

    [Fact]
    public void A_scarf_loses_one_cell_of_its_tail_for_each_match_and_counts_when_its_head_has_arrived()
    {
        using var board = new TestBoard("RRR/...", arrange: stage =>
        {
            stage.ConnectionAreaSetting.ChangeInfo(new(0, 0), stage.SlotSetting);
            stage.ConnectionAreaSetting.ChangeInfo(new(1, 0), stage.SlotSetting);
            stage.ConnectionAreaSetting.ChangeInfo(new(2, 0), stage.SlotSetting);
        });
        board.Match();
        Assert.Equal([true, true, false], Enumerable.Range(0, 3).Select(x => board[x, 0].IsLocked));

        MatchBeside(board, 0, 1, Red);
        board.Rest();
        MatchBeside(board, 0, 1, Red);
        while (board[0, 0].IsLocked)
        {
            board.Step();
        }

        Assert.Equal((1, true), (board.GoalNum, board.Stage.IsWorking()));
        board.Rest();
        Assert.Equal(0, board.GoalNum);
    }

    [Theory]
    [InlineData(4)]
    [InlineData(5)]
    [InlineData(6)]
    public void A_lantern_gives_one_pane_to_each_of_its_colours_and_goes_with_the_last(int paneNum)
    {
        using var board = Lantern("B./L.", paneNum);
        var colors = PuzzleColorRing.GetColors(paneNum);
        AffectedToAdjacentMatchProcessor.CheckOnMatchAtAdjacent(new(1, 0), new PuzzlePieceInfo(PuzzlePieceType.ObstaclePiece));
        board.Rest();
        Assert.Equal(9, board.GoalNum);

        MatchBeside(board, 1, 0, [.. colors[1..], colors[1]]);
        board.Rest();
        Assert.Equal((10 - paneNum, "ColorErasePiece"), (board.GoalNum, board.Contents(0, 0)));

        MatchBeside(board, 1, 0, colors[0]);
        Assert.Equal("../B.", board.Rest());
        Assert.Equal(9 - paneNum, board.GoalNum);
    }

    [Fact]
    public void A_lantern_without_panes_takes_no_hit_that_would_clear_its_cell_again()
    {
        using var board = Lantern("B /: /: /L1", 4);
        board.Hit(0, 0, damage: 3);
        board.Rest();
        Assert.Equal(6, board.GoalNum);

        MatchBeside(board, 1, 0, PuzzleColorRing.GetColors(4));
        Assert.Null(PuzzleSlotUtility.GetActiveIReceiveDamageObject(board[0, 0]));
        board.Tap(1, 0);
        Assert.Equal(". /: /: /B.", board.Rest());
        Assert.Equal(5, board.GoalNum);
    }

    private static TestBoard Lantern(string picture, int paneNum) => new(
        picture,
        new() { ['L'] = [new(PuzzlePieceType.ColorErasePiece, paneNum)] },
        new PuzzleGoalInfo(PuzzleGoalType.ColorErasePiece) { Num = 9 });

    /// <summary>As if these colours had matched in a cell, all in the same frame.</summary>
    private static void MatchBeside(TestBoard board, int x, int y, params MatchingPuzzlePieceType[] colors) =>
        Array.ForEach(colors, color => AffectedToAdjacentMatchProcessor.CheckOnMatchAtAdjacent(board[x, y].Position, new PuzzlePieceInfo(color)));
}
