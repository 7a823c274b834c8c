using System.Numerics;

namespace Brindlecourt.Tests;

public sealed class MoveTests
{
    private const string Board = "RRG/BGR";

    [Fact]
    public void A_swap_counts_at_once_and_matches_when_the_pieces_have_arrived()
    {
        using var board = new TestBoard(Board);
        board.Swap(2, 0, DirectionType.Top);
        Assert.Equal((1, 0), (board.Moves, board.Matches.Count));
        Assert.Equal("RRR/BGG", board.Picture);
        Assert.True(board[0, 1].IsLocked);

        board.Run(PuzzleAdjustValue.Instance.PieceSwapTime + 0.05);
        Assert.Single(board.Matches);
        board.Rest();
        Assert.Equal(".../BGG", board.Picture);
    }

    [Fact]
    public void A_swap_under_way_frees_its_cells_when_nothing_matches_any_more()
    {
        using var board = new TestBoard(Board);
        board.Swap(2, 0, DirectionType.Top);
        board.Stage.Skip();
        Assert.Equal("RRR/BGG", board.Rest());
    }

    [Fact]
    public void A_swap_that_matches_nothing_is_taken_back_and_costs_nothing()
    {
        using var board = new TestBoard(Board);
        var piece = board[0, 0].Piece!;
        var home = piece.Object.Position;
        board.Swap(0, 0, DirectionType.Right);
        board.Run(PuzzleAdjustValue.Instance.PieceSwapTime);
        Assert.Equal(board[1, 0].Object.Position.X, piece.Object.Position.X, 0.1f);
        board.Rest();
        Assert.Equal((Board, 0, home, false), (board.Picture, board.Moves, piece.Object.Position, piece.IsMoving));
    }

    [Fact]
    public void No_swap_crosses_a_wall()
    {
        using var board = new TestBoard(Board, arrange: setting => setting.ChangeMoatState(new Vector2Int(2, 0), DirectionType.Top));
        board.Swap(2, 0, DirectionType.Top);
        board.Run(0.5);
        Assert.Equal((Board, 0), (board.Picture, board.Moves));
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
        using var board = new TestBoard(Board);
        new SceneObject("Touch").AddComponent<PuzzleSlotRayCaster>();
        foreach (var press in presses.Split(' '))
        {
            foreach (var (i, cell) in press.Split('-').Index())
            {
                var position = Camera.WorldToScreen(Camera.Main, board[cell[0] - '0', cell[1] - '0'].Object.Position);
                (i == 0 ? Pointer.Press : (Action<Vector2, int>)Pointer.Move)(position, 0);
                board.Step();
                Assert.True(i == 0 || moves == 0 || board.Moves == 1, "The swap waits for the finger to lift.");
            }

            Pointer.Lift();
            board.Run(0.5);
        }

        Assert.Equal(moves, board.Moves);
    }

    // Ways are measured in cells. The board has a match for the piece above.
    [Theory]
    [InlineData(0f, 0.4f, 1)]
    [InlineData(0f, 2.2f, 1)]      // a flick passes a cell in one frame
    [InlineData(0.6f, 0.9f, 1)]
    [InlineData(0.1f, 0.2f, 0)]    // a hand that is not quite still
    [InlineData(0.7f, 0.7f, 0)]
    public void A_piece_goes_where_the_finger_moves(float x, float y, int moves)
    {
        using var board = new TestBoard(Board);
        new SceneObject("Touch").AddComponent<PuzzleSlotRayCaster>();
        var place = board[2, 0].Object.Position;
        Pointer.Press(Camera.WorldToScreen(Camera.Main, place));
        board.Step();
        Pointer.Move(Camera.WorldToScreen(Camera.Main, place + (new Vector2(x, y) * PuzzleSizeConfig.SLOT)), 0);
        board.Step();
        Assert.Equal(moves, board.Moves);
    }

    [Fact]
    public void A_selection_ends_when_its_piece_is_taken()
    {
        using var board = new TestBoard(Board);
        var selected = new List<PuzzleSlot?>();
        board.Stage.SlotSelectionProcessor.ChangedSelectingSlot += selected.Add;
        board[1, 0].OnTouch();
        board[1, 0].Lock(PuzzleSlotLockType.Match);
        board.Step();
        Assert.Equal([board[1, 0], null], selected);
    }

    [Fact]
    public void The_next_swap_is_accepted_while_pieces_still_fall()
    {
        using var board = new TestBoard("...P.../......./......./BRR.YYK/GGBRKKY");
        board.Swap(3, 0, DirectionType.Top);
        board.Run(PuzzleAdjustValue.Instance.PieceSwapTime + 0.05);
        Assert.True(board.Stage.IsWorking());
        board.Swap(6, 0, DirectionType.Top);
        Assert.Equal(2, board.Moves);
    }

    [Fact]
    public void A_turn_ends_after_the_board_has_come_to_rest()
    {
        using var board = new TestBoard("RRG:/BGR:", arrange: setting => setting.AddRemoveWarpSetting(new Vector2Int(3, 0), new Vector2Int(3, 1)));
        var turning = new List<bool>();
        board.Stage.ChangedTurningProsessState += isTurning =>
        {
            turning.Add(isTurning);
            Assert.Equal(isTurning ? 0 : 1, board.Matches.Count);
            Assert.Equal(isTurning, board.Stage.SlotSet.IsWorking());
        };
        board.Swap(2, 0, DirectionType.Top);
        Assert.Equal([true], turning);
        board.Run(3);
        Assert.Equal([true, false], turning);
    }

    [Fact]
    public void Goals_count_what_arrives_and_are_met_once()
    {
        using var board = new TestBoard(Board, goal: new PuzzleGoalInfo { MatchingPieceType = MatchingPuzzlePieceType.Red, Num = 2 });
        var clears = 0;
        board.Goals.Cleared += () => clears++;
        board.Swap(2, 0, DirectionType.Top);
        while (board.Stage.CountFlyingPieces(PuzzlePieceType.BasicPiece) == 0 && Time.Now < 5)
        {
            board.Step();
        }

        Assert.Equal(3, board.Stage.CountFlyingPieces(PuzzlePieceType.BasicPiece));
        Assert.Equal(2, board.Goals.GetGoalNum(PuzzleGoalType.BasicPiece));
        board.Run(3);
        Assert.Equal((0, 1, 0), (
            board.Goals.GetGoalNum(PuzzleGoalType.BasicPiece), clears, board.Stage.CountFlyingPieces(PuzzlePieceType.BasicPiece)));
    }
}
