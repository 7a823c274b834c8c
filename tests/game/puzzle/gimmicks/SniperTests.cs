using static Brindlecourt.MatchingPuzzlePieceType;
using static Brindlecourt.PuzzlePieceType;

namespace Brindlecourt.Tests;

public sealed class SniperTests
{
    private static readonly Dictionary<char, PuzzlePieceInfo[]> Things = new()
    {
        ['A'] = [new(SniperPiece, Red)],
        ['a'] = [new(SniperPiece, Blue)],
        ['s'] = [new(SniperPiece, Red), new(SealedPiece, 1)],
        ['L'] = [new(DurabilitySniperPiece, 1)],
        ['C'] = [new(ObstaclePiece)],
        ['W'] = [new(ColorChangePiece)],
        ['o'] = [new(SwitchingQuotaPiece, 0)],
    };

    [Theory]
    [InlineData("RARGCBCYC", "...G.B.Y.")]      // what is in the way before plain pieces
    [InlineData("RARCGCCC", "....G...")]        // the match itself breaks the crate beside it
    [InlineData("RARG1a*Wo", "....1B*??")]        // one target and two blank shots
    public void A_matched_plane_sends_three_planes_at_different_cells(string picture, string after)
    {
        using var board = new TestBoard(picture, Things, new PuzzleGoalInfo(PuzzleGoalType.SniperPiece) { Num = 2 });

        board.Stage.MatchIfNeeded();
        board.Step();

        Assert.Equal(3, PuzzleSniperPieceBulletShooter.FlyingBulletList.Count);
        Assert.Equal((after, 1), (board.Rest(), board.GoalNum));
    }

    [Fact]
    public void Planes_fly_at_the_colour_that_the_goal_wants()
    {
        using var board = new TestBoard("RARYGYBPY", Things, new PuzzleGoalInfo { MatchingPieceType = Yellow, Num = 9 });

        board.Stage.MatchIfNeeded();

        Assert.Equal(("....G.BP.", 6), (board.Rest(), board.GoalNum));
    }

    [Fact]
    public void Two_shots_share_no_target()
    {
        using var board = new TestBoard("RAA  CCC/G    CCC", Things);

        board.Stage.MatchIfNeeded();

        Assert.Equal("...  .../G    ...", board.Rest());
    }

    [Fact]
    public void Letters_shoot_at_their_last_hit_but_not_at_other_letters()
    {
        using var board = new TestBoard("L L G", Things);

        board.Hit(0, 0);

        Assert.Equal(". ? .", board.Picture);
    }

    [Theory]
    [InlineData("RRAR")]
    [InlineData("ARRR")]
    [InlineData("sRRR")]
    public void A_plane_shoots_when_its_match_forms_a_bomb(string match)
    {
        using var board = new TestBoard($"{match} CCC", Things);

        board.Stage.MatchIfNeeded(default(Vector2Int));

        Assert.EndsWith(" ...", board.Rest(), StringComparison.Ordinal);
        Assert.Equal(1, board.Stage.CountPieces(Bomb));
    }

    [Fact]
    public void Planes_break_a_trellis()
    {
        using var board = new TestBoard(
            "RAR .", Things, new PuzzleGoalInfo(PuzzleGoalType.DamageReleasePassThroughSlot),
            stage => stage.SetSlot(4, 0, PuzzleSlotType.DamageReleasePassThroughSlot, 1));

        board.Stage.MatchIfNeeded();
        board.Rest();

        Assert.Equal(0, board.GoalNum);
    }

    [Theory]
    [InlineData(Bomb)]
    [InlineData(FallingQuotaPiece)]
    [InlineData(ColorChangePiece)]
    public void A_plane_breaks_glass_and_spares_what_takes_no_hit(PuzzlePieceType pieceType)
    {
        using var board = new TestBoard(
            "X", new() { ['X'] = [new(pieceType)] }, new PuzzleGoalInfo(PuzzleGoalType.TransparentCoverSlot),
            stage => stage.SetSlot(0, 0, PuzzleSlotType.TransparentCoverSlot));

        PuzzlePieceFlyer.ShotSniperPieceBullet(board.Stage, default, 1);
        board.Rest();

        Assert.Equal(($"{pieceType}", 0, false), (board.Contents(0, 0), board.GoalNum, board[0, 0].IsLocked));
    }

    [Fact]
    public void A_plane_hits_nothing_when_its_stall_has_switched_off_meanwhile()
    {
        using var board = new TestBoard(
            ".", arrange: stage => stage.TransparentCoverProductionAreaSetting.InfoList.Add(new() { Position = default }));
        PuzzlePieceFlyer.ShotSniperPieceBullet(board.Stage, default, 1);

        // No goal wants glass, so its first hit switches it off.
        Assert.True(board.Stage.AreaGimmick.DamageArea(default, null, PuzzleAreaGimmick.NO_BLAST));
        board.Rest();

        Assert.True(PuzzleSlotUtility.IsSemiPermanentLock(board[0, 0]));
    }

    [Fact]
    public void Blank_shots_find_a_cell_on_a_board_without_plain_ones()
    {
        using var board = new TestBoard("1", arrange: stage => stage.SetSlot(0, 0, PuzzleSlotType.ColorChangeSlot));

        PuzzlePieceFlyer.ShotSniperPieceBullet(board.Stage, default, 3);

        Assert.Equal("1", board.Rest());
    }
}
