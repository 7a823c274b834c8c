using static Brindlecourt.DirectionType;
using static Brindlecourt.PuzzlePieceType;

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

    [Fact]
    public void An_eraser_hits_the_blocks_over_its_colour_and_what_stands_beside_it()
    {
        using var board = new TestBoard("*GYXYO", new()
        {
            ['X'] = [new(MatchingPuzzlePieceType.Green), new(SealedPiece, 2)],
            ['O'] = [new(MatchingPuzzlePieceType.Blue), new(PackingPiece, 2)],
        });
        board.Swap(0, 0, Right).Rest();
        Assert.Equal("SealedPiece1 BasicPiece", board.Contents(3, 0));
        Assert.Equal("PackingPiece2 BasicPiece", board.Contents(5, 0));
    }

    // Twice, for it has to hold in every run of the program.
    [Theory]
    [InlineData(MatchingPuzzlePieceType.Red)]
    [InlineData(MatchingPuzzlePieceType.Green)]
    public void An_erased_piece_hits_its_neighbours_whether_or_not_a_goal_collects_it(MatchingPuzzlePieceType wanted)
    {
        for (var run = 0; run < 2; run++)
        {
            using var board = new TestBoard(
                "*GYGO", new() { ['O'] = [new(PackingPiece, 2)] }, new PuzzleGoalInfo { MatchingPieceType = wanted, Num = 9 });
            board.Swap(0, 0, Right).Rest();
            Assert.Equal("PackingPiece1", board.Contents(4, 0));
        }
    }

    // Tapped, it stays; erased, it goes for some colour. Without any, it stays as well.
    [Theory]
    [InlineData("*G", true, "*G")]
    [InlineData("*G", false, "..")]
    [InlineData("*1", false, "*1")]
    public void An_eraser_fires_by_itself_only_when_it_is_erased(string before, bool isTapped, string after)
    {
        using var board = new TestBoard(before);
        PuzzlePieceGimmickPlayer.PlayIfNeeded(board.Stage, board[0, 0], isTapped, null);
        Assert.Equal(after, board.Rest());
    }

    // The broom takes two red pieces, and sweeps what lies before it when it has them.
    [Theory]
    [InlineData("XGB1Y", Right, ".....")]
    [InlineData("GBXGB", Left, "...GB")]
    [InlineData("XGBGB", Left, ".GBGB")]
    public void A_full_broom_sweeps_its_line(string row, DirectionType direction, string after)
    {
        using var board = new TestBoard($"RRG  /GBR  /     /{row}", new() { ['X'] = Broom(2, 1, direction) });
        Assert.Equal($"...  /GBG  /     /{after}", board.Swap(2, 2, Top).Rest());
    }

    [Fact]
    public void A_broom_sweeps_the_floor_of_every_cell_also_in_long_frames()
    {
        using var board = new TestBoard("RRG      /GBR      /         /X........", new() { ['X'] = Broom(2, 1, Right) }, arrange: stage =>
            stage.HiddenSetting.HiddenFloorSettingList.AddRange(
                Enumerable.Range(0, 9).Select(x => new PuzzleHiddenFloorSetting { Position = new(x, 0), EnduranceValue = 3 })));
        board.Swap(2, 2, Top);
        for (var frame = 0; frame < 50; frame++)
        {
            board.Step(Time.LongestFrame);
        }

        Assert.Empty(board.Stage.TurnEndProcessorPlayer.FloorGimmick.GetHiddenFloorPositionList());
    }

    [Fact]
    public void A_broom_spares_what_has_come_into_a_cell_that_was_cleared_before_it()
    {
        using var board = new TestBoard("RRG  /GBR  /     /XGB  ", new() { ['X'] = Broom(2, 1, Right) });
        board.Swap(2, 2, Top);
        while (!board[1, 0].IsLocked)
        {
            board.Step();
        }

        board.Stage.ReleasePiece(board[1, 0], null, false);
        board[1, 0].SetPiece(PuzzlePieceGenerator.Instance.GetMatchingPiece(MatchingPuzzlePieceType.Yellow), true);
        Assert.EndsWith("/.Y.  ", board.Rest(), StringComparison.Ordinal);
    }

    [Fact]
    public void Pieces_fly_to_the_broom_that_comes_first_until_it_is_full()
    {
        using var board = new TestBoard("AB", new() { ['A'] = Broom(capacity: 1, priority: 1), ['B'] = Broom(capacity: 2, priority: 5) });
        var targets = new List<PuzzlePiece?>();
        for (var i = 0; i < 4; i++)
        {
            var target = board.Stage.OneDirectionEraserPieceSet!.GetTargetPieceIfNeeded(MatchingPuzzlePieceType.Red);
            target?.BeginFlyingTarget();
            targets.Add(target);
        }

        Assert.Equal([board[1, 0].Piece, board[1, 0].Piece, board[0, 0].Piece, null], targets);
        Assert.Null(board.Stage.OneDirectionEraserPieceSet!.GetTargetPieceIfNeeded(MatchingPuzzlePieceType.Blue));
    }

    private static PuzzlePieceInfo[] Broom(int capacity, int priority, DirectionType direction = Left) =>
        [new(OneDirectionEraserPiece, MatchingPuzzlePieceType.Red, default, direction, capacity, priority)];
}
