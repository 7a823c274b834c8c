namespace Brindlecourt.Tests;

public sealed class MatchTests
{
    [Theory]
    [InlineData("RR.RR", 0, 0, ".....")]                            // a gap is no line
    [InlineData("BRRRB", 2, 0, ".xxx.")]
    [InlineData("RRRRR", 1, 0, "xxxxx")]                            // one match of five
    [InlineData("RR/RR", 0, 0, "../..")]                            // nor is a square
    [InlineData("..R/RRR", 0, 0, ".../xxx")]                        // side by side does not join
    [InlineData("R../R../RRR", 2, 0, "x../x../xxx")]                // an L
    [InlineData("RRR/.R./.R.", 1, 0, "xxx/.x./.x.")]                // a T
    [InlineData(".R./RRR/.R.", 0, 1, ".x./xxx/.x.")]                // a plus
    [InlineData("R.../R.../RRRR", 3, 0, "x.../x.../xxxx")]
    [InlineData("RRR/RRR/RRR", 0, 0, "x../x../xxx")]                // a full square counts with one corner
    [InlineData("RRR../..R../..RRR", 0, 2, "xxx../..x../..x..")]    // a Z counts with its first corner
    [InlineData("..RRRR/..R.../RRR...", 0, 0, "..xxxx/..x.../..x...")] // even when the trigger is not in it
    public void The_shape_that_counts(string picture, int x, int y, string expected)
    {
        var result = PuzzleMatchChecker.Check(BoardPicture.Snapshot(picture), new Vector2Int(x, y));
        Assert.Equal(expected, BoardPicture.Mark(picture, result.GetMatchPositionList()));
        Assert.Equal(result.IsMatch ? new Vector2Int(x, y) : null, result.FistMatchSet?.TriggerPiecePosition);
    }

    [Fact]
    public void A_whole_board_gives_all_its_matches_in_the_order_of_its_cells()
    {
        const string Picture = "BGGG/BBBB/BRRR";
        var matches = PuzzleMatchChecker.Check(BoardPicture.Snapshot(Picture)).MatchSetList;
        Assert.Equal(["x.../xxxx/x...", "..../..../.xxx", ".xxx/..../...."], matches.Select(match => Mark(Picture, match)));
        Assert.All(matches, match => Assert.Equal(DirectionType.Top, match.TriggerMoveDirectionType));
    }

    [Fact]
    public void What_a_match_leaves_over_can_match_from_another_cell()
    {
        const string Picture = "...RRRRR/...R..../RRRR....";
        IEnumerable<string> MatchedFrom(params Vector2Int[] cells) =>
            PuzzleMatchChecker.Check(BoardPicture.Snapshot(Picture), [.. cells]).MatchSetList
                .Select(match => Mark(Picture, match));

        const string Cross = "...xxxxx/...x..../...x....";
        Assert.Equal([Cross], MatchedFrom(new(0, 0), new(0, 0)));
        Assert.Equal([Cross, "......../......../xxx....."], MatchedFrom(new(0, 0), new(1, 0)));
    }

    [Fact]
    public void A_swap_gives_the_match_of_its_first_cell_first_and_is_taken_back()
    {
        var snapshot = BoardPicture.Snapshot("GRRR/RGGG");
        var before = snapshot.InfoDict.Select(info => (info.Position, info.MatchingPieceType)).ToList();

        var result = PuzzleMatchChecker.Check(snapshot, Cell(0, 0), Cell(0, 1));

        Assert.Equal(
            [(MatchingPuzzlePieceType.Green, DirectionType.Bottom), (MatchingPuzzlePieceType.Red, DirectionType.Top)],
            result.MatchSetList.Select(match => (match.MatchingPieceType, match.TriggerMoveDirectionType)));
        Assert.Equal(before, snapshot.InfoDict.Select(info => (info.Position, info.MatchingPieceType)));
    }

    [Fact]
    public void A_piece_under_a_block_matches_but_cannot_be_swapped()
    {
        var snapshot = BoardPicture.Snapshot("G.../.GGR");
        CoverGreen(0, 1);
        Assert.False(PuzzleMatchChecker.Check(snapshot, Cell(0, 0), Cell(0, 1)).IsMatch);

        CoverGreen(3, 0);
        Assert.True(PuzzleMatchChecker.Check(snapshot, new Vector2Int(1, 0)).IsMatch);

        void CoverGreen(int x, int y) => snapshot.CreateInfo(
            new Vector2Int(x, y), PuzzlePieceType.BasicPiece, MatchingPuzzlePieceType.Green, isUnderBlockPiece: true);
    }

    private static string Mark(string picture, PuzzleMatchSet match) =>
        BoardPicture.Mark(picture, match.MatchingPieceInfoList.ConvertAll(info => info.Position));

    private static PuzzleSlotInfo Cell(int x, int y) => new(PuzzleSlotType.Normal, new Vector2Int(x, y), PuzzlePieceType.None);
}
