using static Brindlecourt.DirectionType;

namespace Brindlecourt.Tests;

public sealed class EraserTests
{
    [Theory]
    [InlineData("GR*GYG", ".R..Y.")]
    [InlineData("GR*1YG", "G..*YG")]     // only the bomb goes off, and the eraser does not mind
    [InlineData("GR**YG", "......")]     // the two meet and clear the board
    [InlineData("G1**2G", "......")]
    public void An_eraser_answers_to_what_it_is_swapped_with(string before, string after)
    {
        using var board = new TestBoard(before);
        Assert.Equal(after, board.Swap(2, 0, Right).Rest());
    }
}
