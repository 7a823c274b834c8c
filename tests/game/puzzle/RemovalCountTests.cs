using static Brindlecourt.DirectionType;

namespace Brindlecourt.Tests;

public sealed class RemovalCountTests
{
    // The goal asks for red pieces.
    [Theory]
    [InlineData("GRRG/BRKR/PK1G", 2, 0, Top)]       // a match
    [InlineData("  R /RRGR", 2, 1, Bottom)]         // a match that leaves a bomb
    [InlineData("*RGRBRYR", 0, 0, Right)]           // an eraser
    [InlineData("**RGRBRYR", 0, 0, Right)]          // two erasers
    [InlineData("RR3RR", 2, 0, Right)]              // a large bomb
    [InlineData("RR33RR", 2, 0, Right)]             // two that overlap
    public void Every_removed_piece_counts_once(string picture, int x, int y, DirectionType direction)
    {
        using var board = new TestBoard(picture, goal: new PuzzleGoalInfo { MatchingPieceType = MatchingPuzzlePieceType.Red, Num = 50 });
        var left = board.Swap(x, y, direction).Rest().Count(letter => letter == 'R');
        var removed = picture.Count(letter => letter == 'R') - left;
        Assert.Equal((50 - removed, removed), (
            board.Goals.GetGoalNum(PuzzleGoalType.BasicPiece),
            board.Stage.Score.DeletedPieceCountDict[MatchingPuzzlePieceType.Red]));
        Assert.NotEqual(0, removed);
    }

    [Fact]
    public void A_piece_that_leaves_its_place_under_a_block_to_a_bomb_counts_too()
    {
        using var board = new TestBoard(
            "RSRR",
            new() { ['S'] = [new(MatchingPuzzlePieceType.Red), new(PuzzlePieceType.SealedPiece, 2)] },
            new PuzzleGoalInfo { MatchingPieceType = MatchingPuzzlePieceType.Red, Num = 50 });
        Assert.True(board.Stage.MatchIfNeeded(new Vector2Int(1, 0)));
        board.Rest();
        Assert.Equal("SealedPiece1 Bomb", board.Contents(1, 0));
        Assert.Equal((46, 4), (
            board.Goals.GetGoalNum(PuzzleGoalType.BasicPiece),
            board.Stage.Score.DeletedPieceCountDict[MatchingPuzzlePieceType.Red]));
    }

    [Fact]
    public void A_piece_that_goes_with_its_parcel_counts_once()
    {
        using var board = new TestBoard(
            "X",
            new() { ['X'] = [new(MatchingPuzzlePieceType.Red), new(PuzzlePieceType.PackingPiece, 1)] },
            new PuzzleGoalInfo { MatchingPieceType = MatchingPuzzlePieceType.Red, Num = 50 });
        PuzzleSlotUtility.Erase(board.Stage, board[0, 0], damage: 99, shouldPlayParticle: true, null, null);
        Assert.Equal(".", board.Rest());
        Assert.Equal(
            (49, 1),
            (board.Goals.GetGoalNum(PuzzleGoalType.BasicPiece), board.Stage.Score.DeletedPieceCountDict[MatchingPuzzlePieceType.Red]));
    }
}
