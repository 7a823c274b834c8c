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
        var other = MakeOther(out var otherGoals);
        other.IncrementActionCountLimitAction = _ => Assert.Fail("These moves are not for this board.");
        board.Run(0.5);
        Assert.True(board.Stage.IsAtRest && other.IsAtRest);

        PuzzleSlotUtility.Erase(board.Stage, board[0, 0], 3, shouldPlayParticle: true, board[0, 0].Lock(PuzzleSlotLockType.EraseCrossPieces), null);
        while (!board.Stage.IsAtRest)
        {
            Assert.True(other.IsAtRest);
            board.Step();
        }

        Assert.Equal((9, picture[0] == 'W' ? 5 : 0), (otherGoals.CurrentGoalSetting.InfoList[0].Num, moves));
        Assert.NotEqual(picture, board.Picture);
    }

    private static PuzzleStage MakeOther(out PuzzleGoalPresenter goals)
    {
        var setting = BoardPicture.Stage("RGRGRG");
        setting.PieceSpawnSetting.PositionList.Clear();
        setting.GoalSetting.InfoList.Clear();
        setting.GoalSetting.AddInfo(new PuzzleGoalInfo { MatchingPieceType = MatchingPuzzlePieceType.Red, Num = 9 });
        var stage = PuzzleStageCreator.Create(new SceneObject("OtherParent"), setting);
        goals = new SceneObject("OtherGoals").AddComponent<PuzzleGoalPresenter>();
        PuzzleStageWiring.Connect(stage, goals);
        return stage;
    }
}
