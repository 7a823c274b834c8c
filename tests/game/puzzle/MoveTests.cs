using System.Numerics;

namespace Brindlecourt.Tests;

public sealed class MoveTests
{
    private const string Board = "RRG/BGR";

    [Fact]
    public void A_swap_counts_at_once_and_matches_when_the_pieces_have_arrived()
    {
        using var stage = new TestStage(Board);
        stage.Swap(stage[2, 0], stage[2, 1]);
        Assert.Equal((1, 0), (stage.Moves, stage.Matches.Count));
        Assert.Equal("RRR/BGG", stage.Picture);
        Assert.True(stage[0, 1].IsLocked);

        stage.Run(PuzzleAdjustValue.Instance.PieceSwapTime + 0.05);
        Assert.Single(stage.Matches);
        stage.RunToRest();
        Assert.Equal(".../BGG", stage.Picture);
    }

    [Fact]
    public void A_swap_that_matches_nothing_is_taken_back_and_costs_nothing()
    {
        using var stage = new TestStage(Board);
        var piece = stage[0, 0].Piece!;
        var home = piece.Object.Position;
        stage.Swap(stage[0, 0], stage[1, 0]);
        stage.Run(PuzzleAdjustValue.Instance.PieceSwapTime);
        Assert.Equal(stage[1, 0].Object.Position.X, piece.Object.Position.X, 0.1f);
        stage.RunToRest();
        Assert.Equal((Board, 0, home, false), (stage.Picture, stage.Moves, piece.Object.Position, piece.IsMoving));
    }

    [Fact]
    public void No_swap_crosses_a_wall()
    {
        using var stage = new TestStage(Board, setting => setting.ChangeMoatState(new Vector2Int(2, 0), DirectionType.Top));
        stage.Swap(stage[2, 0], stage[2, 1]);
        stage.Run(0.5);
        Assert.Equal((Board, 0), (stage.Picture, stage.Moves));
    }

    // The finger goes down on the first cell of each press and is dragged on to the others.
    [Theory]
    [InlineData("20-21", 1)]         // a drag
    [InlineData("20 21", 1)]         // two taps
    [InlineData("10 20 21", 0)]      // the second tap swaps with the first cell, in vain; the third selects
    [InlineData("20-21-11", 1)]      // one press moves one piece
    [InlineData("00 20-21", 1)]      // a drag away from another cell than the selected one
    [InlineData("20-11", 0)]         // never across a corner
    [InlineData("20", 0)]
    public void Drags_and_taps_swap_neighbours(string presses, int moves)
    {
        using var stage = new TestStage(Board);
        new SceneObject("Touch").AddComponent<PuzzleSlotRayCaster>();
        foreach (var press in presses.Split(' '))
        {
            foreach (var (i, cell) in press.Split('-').Index())
            {
                var position = Camera.WorldToScreen(Camera.Main, stage[cell[0] - '0', cell[1] - '0'].Object.Position);
                (i == 0 ? Pointer.Press : (Action<Vector2, int>)Pointer.Move)(position, 0);
                stage.Step();
                Assert.True(i == 0 || moves == 0 || stage.Moves == 1, "The swap waits for the finger to lift.");
            }

            Pointer.Lift();
            stage.Run(0.5);
        }

        Assert.Equal(moves, stage.Moves);
    }

    [Fact]
    public void A_selection_ends_when_its_piece_is_taken()
    {
        using var stage = new TestStage(Board);
        var selected = new List<PuzzleSlot?>();
        stage.Stage.SlotSelectionProcessor.ChangedSelectingSlot += selected.Add;
        stage[1, 0].OnTouch();
        stage[1, 0].Lock(PuzzleSlotLockType.Match);
        stage.Step();
        Assert.Equal([stage[1, 0], null], selected);
    }

    [Fact]
    public void The_next_swap_is_accepted_while_pieces_still_fall()
    {
        using var stage = new TestStage("...P.../......./......./BRR.YYK/GGBRKKY");
        stage.Swap(stage[3, 0], stage[3, 1]);
        stage.Run(PuzzleAdjustValue.Instance.PieceSwapTime + 0.05);
        Assert.True(stage.Stage.IsWorking());
        stage.Swap(stage[6, 0], stage[6, 1]);
        Assert.Equal(2, stage.Moves);
    }

    [Fact]
    public void A_turn_ends_after_the_board_has_come_to_rest()
    {
        using var stage = new TestStage("RRG:/BGR:", setting => setting.AddRemoveWarpSetting(new Vector2Int(3, 0), new Vector2Int(3, 1)));
        var turning = new List<bool>();
        stage.Stage.ChangedTurningProsessState += isTurning =>
        {
            turning.Add(isTurning);
            Assert.Equal(isTurning ? 0 : 1, stage.Matches.Count);
            Assert.Equal(isTurning, stage.Stage.SlotSet.IsWorking());
        };
        stage.Swap(stage[2, 0], stage[2, 1]);
        Assert.Equal([true], turning);
        stage.Run(3);
        Assert.Equal([true, false], turning);
    }

    [Fact]
    public void Goals_count_what_arrives_and_are_met_once()
    {
        using var stage = new TestStage(Board, setting => setting.GoalSetting.InfoList[0].Num = 2);
        var clears = 0;
        stage.Goals.Cleared += () => clears++;
        stage.Swap(stage[2, 0], stage[2, 1]);
        while (stage.Stage.CountFlyingPieces(PuzzlePieceType.BasicPiece) == 0)
        {
            stage.Step();
        }

        Assert.Equal(3, stage.Stage.CountFlyingPieces(PuzzlePieceType.BasicPiece));
        Assert.Equal(2, stage.Goals.GetGoalNum(PuzzleGoalType.BasicPiece));
        stage.Run(3);
        Assert.Equal((0, 1, 0), (
            stage.Goals.GetGoalNum(PuzzleGoalType.BasicPiece), clears, stage.Stage.CountFlyingPieces(PuzzlePieceType.BasicPiece)));
    }
}
