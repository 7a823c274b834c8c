using static Brindlecourt.PuzzleSubItemType;

namespace Brindlecourt.Tests;

public sealed class SubItemTests
{
    // The tool acts on the second cell from the left in the middle row.
    [Theory]
    [InlineData(EraseOnePiece, "RGYB/GYBR/YBRG", "R.YB/GGBR/YBRG")]
    [InlineData(EraseOnePiece, "RGYB/G1BR/YBRG", "..../R.BR/YYRG")]    // a bomb goes off, and two pieces slide into the gap
    [InlineData(EraseCrossPieces, "RGYB/GYBR/YBRG", "..../R.B./YYRG")]
    public void A_tool_clears_cells_and_costs_no_move(PuzzleSubItemType subItem, string picture, string rest)
    {
        using var board = new TestBoard(picture);
        var items = TakeUp(board, subItem);
        board[1, 1].OnTouch();
        Assert.False(items.IsSelected);
        Assert.Equal((rest, 0), (board.Rest(), board.Moves));
        board.Run(1);
        Assert.False(board.Stage.SlotSet.IsWorking());
    }

    [Theory]
    [InlineData("RGYB/GYBR/YBRG", "RGYB/YGBR/YBRG")]    // no match, and yet they stay
    [InlineData("RGYB/G.BR/YBRG", ".GYB/RGBR/YBRG")]    // into an empty cell; what lies above follows
    [InlineData("RY/YG/BY", "../R./BG")]                // a match is one all the same
    public void Two_pieces_swap_without_a_match(string picture, string rest)
    {
        using var board = new TestBoard(picture);
        TakeUp(board, SwapPieces);
        board.Swap(0, 1, DirectionType.Right);
        Assert.Equal((rest, 0), (board.Rest(), board.Moves));
        board.Swap(0, 0, DirectionType.Top);
        Assert.True(board[0, 0].IsLocked, "The next swap is one of the player's own.");
    }

    [Fact]
    public void Nothing_else_takes_the_pieces_that_a_swap_will_match()
    {
        using var board = new TestBoard("RY/YG/BY");
        TakeUp(board, SwapPieces);
        board.Swap(0, 1, DirectionType.Right);
        Assert.True(board[1, 0].IsLocked && board[1, 2].IsLocked);
    }

    [Theory]
    [InlineData(EraseOnePiece)]
    [InlineData(EraseCrossPieces)]
    public void A_cell_with_nothing_to_hit_leaves_the_tool_in_the_hand(PuzzleSubItemType subItem)
    {
        using var board = new TestBoard("R.G");
        board[2, 0].Lock(PuzzleSlotLockType.Match);
        var items = TakeUp(board, subItem);
        board[1, 0].OnTouch();
        board[2, 0].OnTouch();
        Assert.Equal(subItem, items.SelectedType);
    }

    [Fact]
    public void A_sweep_leaves_out_cells_that_are_busy()
    {
        using var board = new TestBoard("RGYBK");
        var unlock = board[3, 0].Lock(PuzzleSlotLockType.Match);
        TakeUp(board, EraseCrossPieces);
        board[1, 0].OnTouch();
        board.Run(2);
        Assert.Equal("...B.", board.Picture);
        Assert.True(board[3, 0].IsLocked);
        unlock();
        Assert.False(board.Stage.IsWorking());
    }

    private static PuzzleSubItemPresenter TakeUp(TestBoard board, PuzzleSubItemType subItem)
    {
        var items = new SceneObject("Items").AddComponent<PuzzleSubItemPresenter>();
        board.Stage.SlotSelectionProcessor.SetSubItemPresenter(items);
        items.SelectSubItem(subItem);
        return items;
    }
}
