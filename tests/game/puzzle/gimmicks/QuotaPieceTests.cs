using static Brindlecourt.MatchingPuzzlePieceType;
using static Brindlecourt.PuzzlePieceType;

namespace Brindlecourt.Tests;

public sealed class QuotaPieceTests
{
    [Theory]
    [InlineData(WeakQuotaPiece, "WeakQuotaPiece2")]
    [InlineData(DurabilityQuotaPiece, "DurabilityQuotaPiece2")]
    [InlineData(DurabilitySniperPiece, "DurabilitySniperPiece2")]
    [InlineData(HardObstaclePiece, "HardObstaclePiece3")]
    [InlineData(BlastQuotaPiece, "BlastQuotaPiece3")]
    public void Iron_pots_and_jars_do_not_mind_a_match_beside_them(PuzzlePieceType pieceType, string contents)
    {
        using var board = new TestBoard("XRRR", new() { ['X'] = [new(pieceType, 3)] });

        board.Match();

        Assert.Equal(contents, board.Contents(0, 0));
    }

    // Each takes two hits, and the goal asks for five.
    [Theory]
    [InlineData(WeakQuotaPiece, 1, 1, 5, "?")]
    [InlineData(WeakQuotaPiece, 1, 2, 4, ".")]
    [InlineData(HardObstaclePiece, 1, 2, 4, ".")]
    [InlineData(BlastQuotaPiece, 99, 1, 4, ".")]
    [InlineData(DurabilitySniperPiece, 1, 2, 4, ".")]
    [InlineData(DurabilityQuotaPiece, 1, 1, 4, "?")]
    [InlineData(DurabilityQuotaPiece, 3, 1, 3, ".")]         // a spoon for each point that it had
    [InlineData(SemiPermanentQuotaPiece, 99, 3, 2, "?")]     // a cup for each hit
    [InlineData(SemiPermanentQuotaPiece, 1, 7, 0, "?")]
    public void Hits_count_for_the_goal(PuzzlePieceType pieceType, int damage, int hits, int goalNum, string picture)
    {
        using var board = new TestBoard(
            "X", new() { ['X'] = [new(pieceType, 2)] }, new PuzzleGoalInfo(PuzzlePieceUtility.PieceTypeToGoalType(pieceType)) { Num = 5 });

        for (var i = 0; i < hits; i++)
        {
            board.Hit(0, 0, damage);
        }

        Assert.Equal((goalNum, picture), (board.GoalNum, board.Picture));
    }

    [Theory]
    [InlineData("", false, "?")]
    [InlineData("", true, "?")]      // white wool takes no hit
    [InlineData("R", false, "?")]
    [InlineData("R", true, ".")]
    [InlineData("RB", false, "?")]
    [InlineData("RBR", false, ".")]
    public void Wool_takes_the_colour_of_the_first_match_and_goes_at_the_next_of_it(string matches, bool isHit, string picture)
    {
        using var board = new TestBoard("X", new() { ['X'] = [new(ColorChangePiece)] }, new PuzzleGoalInfo(PuzzleGoalType.ColorChangePiece));

        foreach (var letter in matches)
        {
            AffectedToAdjacentMatchProcessor.CheckOnMatchAtAdjacent(new Vector2Int(1, 0), new PuzzlePieceInfo(letter == 'R' ? Red : Blue));
            board.Rest();
        }

        if (isHit)
        {
            board.Hit(0, 0);
        }

        Assert.Equal((picture, picture == "." ? 0 : 1), (board.Picture, board.GoalNum));
    }

    [Fact]
    public void White_wool_survives_the_broom_that_unwraps_it()
    {
        using var board = new TestBoard("X", new() { ['X'] = [new(ColorChangePiece), new(PackingPiece, 1)] });

        board.Hit(0, 0, damage: 99);

        Assert.True(board[0, 0].Piece is PuzzleColorChangePiece { CanReplace: true });
    }

    [Theory]
    [InlineData("X R B Y", 2, "? R B Y")]
    [InlineData("X R B Y", 3, "? G G G")]
    [InlineData("X R B G", 4, "? R B G")]   // it waits for three cells, and the board does not wait for it
    public void A_flowerpot_throws_three_green_pieces_at_its_third_hit(string picture, int hits, string after)
    {
        using var board = new TestBoard(picture, new() { ['X'] = [new(BasicProductionPiece)] });

        for (var i = 0; i < hits; i++)
        {
            board.Hit(0, 0);
        }

        Assert.Equal(after, board.Picture);
    }

    [Fact]
    public void A_watch_broken_by_the_last_move_lets_the_player_go_on()
    {
        using var test = new TestStage(moves: 1, arrange: stage =>
            stage.SlotSetting.GetSlotInfo(new Vector2Int(0, 2))!.PieceInfoSet.Init(new PuzzlePieceInfo(IncreaseActionCountPiece, 5)));

        test.Begin().Match(3);
        test.World.Run(3);

        Assert.Equal((5, true), (test.MovesLeft, test.CanOperate));
    }

    [Theory]
    [InlineData(PuzzleInclusionPieceContentsType.BasicPiece, "BasicPiece")]
    [InlineData(PuzzleInclusionPieceContentsType.LargeBomb, "Bomb")]
    [InlineData(PuzzleInclusionPieceContentsType.TimeLimitPiece, "TimeLimitPiece")]
    [InlineData(PuzzleInclusionPieceContentsType.PackingPiece4, "PackingPiece4")]
    [InlineData(PuzzleInclusionPieceContentsType.ColorPackingPiece2_BasicPiece, "ColorPackingPiece2 BasicPiece")]
    [InlineData(PuzzleInclusionPieceContentsType.HardObstaclePiece3, "HardObstaclePiece3")]
    [InlineData(PuzzleInclusionPieceContentsType.WeakFixedPiece1, "WeakFixedPiece1 BasicPiece")]
    public void A_matched_surprise_counts_and_leaves_its_contents(PuzzleInclusionPieceContentsType contentsType, string contents)
    {
        using var board = new TestBoard("RXR", new() { ['X'] = [new(InclusionPiece, Red)] }, new PuzzleGoalInfo(PuzzleGoalType.InclusionPiece), stage =>
        {
            stage.InclusionPieceContentsSetting.InfoList[0].Ratio = 0f;
            stage.InclusionPieceContentsSetting.InfoList.Insert(0, new() { ContentsType = contentsType });
        });

        board.Match();

        Assert.Equal((contents, 0), (board.Contents(1, 0), board.GoalNum));
    }

    [Fact]
    public void A_firework_that_falls_out_of_a_surprise_lands_upright()
    {
        using var board = new TestBoard("RXR/B.B", new() { ['X'] = [new(InclusionPiece, Red)] }, arrange: static stage =>
            stage.InclusionPieceContentsSetting.InfoList[0] = new() { ContentsType = PuzzleInclusionPieceContentsType.SmallBomb });

        board.Match();

        Assert.Equal(("Bomb", 0f), (board.Contents(1, 0), board[1, 0].Piece!.Object.LocalAngle));
    }

    [Fact]
    public void Every_kind_of_contents_can_be_unpacked()
    {
        using var board = new TestBoard("R");

        Assert.All(Enum.GetValues<PuzzleInclusionPieceContentsType>(), type => Assert.NotNull(
            new PuzzleInclusionPieceContentsSetting { InfoList = [new() { ContentsType = type }] }.GetPieceAtRandom(board.Stage.Setting)));
    }

    [Theory]
    [InlineData("RXR", "")]
    [InlineData("RXRR", "1")]
    public void Nothing_in_a_sooty_match_counts(string picture, string left)
    {
        using var board = new TestBoard(
            picture, new() { ['X'] = [new(InterferenceGoalBasicPiece, Red)] }, new PuzzleGoalInfo { MatchingPieceType = Red, Num = 5 });

        board.Match();

        Assert.Equal((left, 5), (board.Picture.Trim('.'), board.GoalNum));
    }

    [Fact]
    public void A_hit_takes_the_soot_and_spares_piece_and_floor()
    {
        using var board = new TestBoard(
            "X", new() { ['X'] = [new(InterferenceGoalBasicPiece, Red)] },
            arrange: stage => stage.BreedingFloorSetting.PositionList.Add(default));

        board.Hit(0, 0);

        Assert.Equal(("BasicPiece", "R"), (board.Contents(0, 0), board.Picture));
        Assert.Equal(1, board.Stage.TurnEndProcessorPlayer.FloorGimmick.GetBreedingFloorNum());
    }
}
