namespace Brindlecourt.Tests;

/// <summary>A board owns what happens on it, whatever other boards there are.</summary>
public sealed class TwoBoardsTests
{
    private static readonly Dictionary<char, PuzzlePieceInfo[]> Letters = new()
    {
        ['L'] = [new(PuzzlePieceType.TogetherDisappearPiece)],
        ['P'] = [new(PuzzlePieceType.SniperPiece, MatchingPuzzlePieceType.Blue)],
        ['W'] = [new(PuzzlePieceType.IncreaseActionCountPiece, 5)],
        ['F'] = [new(PuzzlePieceType.BasicProductionPiece)],
    };

    [Theory]
    [InlineData("1RG")]          // explodes
    [InlineData("*RG")]          // takes a colour
    [InlineData("LRG")]          // is the only lamp, and goes
    [InlineData("PRG")]          // sends planes
    [InlineData("WRG")]          // gives moves
    [InlineData("FRGRG")]        // makes three pieces green
    public void What_is_hit_on_one_board_leaves_the_other_at_rest(string picture)
    {
        using var board = new TestBoard(picture, Letters, new PuzzleGoalInfo { MatchingPieceType = MatchingPuzzlePieceType.Red, Num = 9 });
        var moves = 0;
        board.Stage.IncrementActionCountLimitAction = count => moves += count;
        var other = MakeOther("RGRGRG", new PuzzleGoalInfo { MatchingPieceType = MatchingPuzzlePieceType.Red, Num = 9 }, out var otherGoals);
        other.IncrementActionCountLimitAction = _ => Assert.Fail("These moves are not for this board.");
        board.Run(0.5);
        Assert.True(board.Stage.IsAtRest && other.IsAtRest);

        PuzzleSlotUtility.Erase(board.Stage, board[0, 0], 3, shouldPlayParticle: true, board[0, 0].Lock(PuzzleSlotLockType.EraseCrossPieces), null);
        RestBeside(other, board);
        Assert.Equal((9, picture[0] == 'W' ? 5 : 0), (otherGoals.CurrentGoalSetting.InfoList[0].Num, moves));
        Assert.NotEqual(picture, board.Picture);
    }

    [Theory]
    [InlineData(PuzzlePieceType.DurabilityQuotaPiece)]
    [InlineData(PuzzlePieceType.SemiPermanentQuotaPiece)]
    [InlineData(PuzzlePieceType.ColorErasePiece)]
    public void What_a_hit_sends_to_the_goal_counts_on_its_own_board(PuzzlePieceType kind)
    {
        Dictionary<char, PuzzlePieceInfo[]> thing = new() { ['X'] = [new(kind, 4)] };
        var goal = PuzzlePieceKind.Of(kind).Goal!.Value;
        using var board = new TestBoard("X", thing, new PuzzleGoalInfo(goal) { Num = 9 });
        MakeOther("X", new PuzzleGoalInfo(goal) { Num = 9 }, out var otherGoals, thing);
        var otherNum = otherGoals.CurrentGoalSetting.InfoList[0].Num;
        board.Hit(0, 0);
        Assert.Equal((8, otherNum), (board.GoalNum, otherGoals.CurrentGoalSetting.InfoList[0].Num));
    }

    [Fact]
    public void A_lost_plane_flies_over_its_own_board()
    {
        using var board = new TestBoard("RGRG", arrange: static stage =>
        {
            stage.HiddenSetting.ChangeHiddenSniperObjectObjectSetting(default, sizeNo: 0, DirectionType.Right);
            stage.HiddenSetting.ChangeHiddenFloorSetting(new(0, 0), 1, shouldAdd: true);
        });
        var other = MakeOther("RGRG", new PuzzleGoalInfo(), out _);
        board.Run(0.5);
        board.Stage.DamageFloor(default, 1);
        RestBeside(other, board);
        Assert.Equal(2, board.Picture.Count(char.IsLetter));
    }

    /// <summary>Waits until all has come to rest on one board, and nothing may happen on the other.</summary>
    private static void RestBeside(PuzzleStage other, TestBoard board)
    {
        while (!board.Stage.IsAtRest)
        {
            Assert.True(other.IsAtRest);
            board.Step();
        }
    }

    private static PuzzleStage MakeOther(
        string picture, PuzzleGoalInfo goal, out PuzzleGoalPresenter goals, Dictionary<char, PuzzlePieceInfo[]>? special = null)
    {
        var setting = BoardPicture.Stage(picture, special);
        setting.PieceSpawnSetting.PositionList.Clear();
        setting.GoalSetting.InfoList.Clear();
        setting.GoalSetting.AddInfo(goal);
        var stage = PuzzleStageCreator.Create(new SceneObject("OtherParent"), setting);
        goals = new SceneObject("OtherGoals").AddComponent<PuzzleGoalPresenter>();
        PuzzleStageWiring.Connect(stage, goals);
        return stage;
    }
}
