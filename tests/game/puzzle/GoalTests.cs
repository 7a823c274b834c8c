namespace Brindlecourt.Tests;

public sealed class GoalTests
{
    [Theory]
    [InlineData(PuzzleGoalType.SealedPiece, 1, 8)]             // two on the board, two hits on a machine that throws three each
    [InlineData(PuzzleGoalType.DurabilityQuotaPiece, 1, 5)]    // their endurance in all
    [InlineData(PuzzleGoalType.BreedingPiece, 1, 2)]           // with the one that it comes from
    [InlineData(PuzzleGoalType.TransparentCoverSlot, 0, 1)]
    [InlineData(PuzzleGoalType.TransparentCoverSlot, 5, 5)]    // a count that is given stays
    [InlineData(PuzzleGoalType.ObstaclePiece, 7, 7)]
    public void A_goal_counts_what_the_stage_holds(PuzzleGoalType goalType, int given, int expected)
    {
        var stage = BoardPicture.Stage("RRRRRRR");
        PuzzlePieceInfo[] pieces =
        [
            new(PuzzlePieceType.SealedPiece, 3), new(PuzzlePieceType.SealedPiece, 1),
            new(PuzzlePieceType.DurabilityQuotaPiece, 3), new(PuzzlePieceType.DurabilityQuotaPiece, 2),
            new(PuzzlePieceType.BreedingPiece, 2), new(PuzzlePieceType.BreedingSourcePiece),
        ];
        for (var x = 0; x < pieces.Length; x++)
        {
            stage.GetPieceInfoSet(new Vector2Int(x, 0)).ChangeInfo(pieces[x], shouldCheckSame: false);
        }

        stage.SlotSetting.GetSlotInfo(new Vector2Int(6, 0))!.SlotType = PuzzleSlotType.TransparentCoverSlot;
        stage.SealedPieceProductionAreaSetting.InfoList.Add(new() { EnduranceValue = 2 });

        var goal = new PuzzleGoalInfo(goalType) { Num = given };
        goal.Init(stage);
        Assert.Equal(expected, goal.Num);
    }

    [Fact]
    public void A_piece_counts_for_the_first_goal_that_asks_for_it()
    {
        var goals = new PuzzleGoalSetting(new PuzzleGoalInfo { MatchingPieceType = MatchingPuzzlePieceType.Red, Num = 2 });
        goals.AddInfo(new PuzzleGoalInfo(PuzzleGoalType.Bomb) { BombType = PuzzleBombType.Medium, Num = 3 });
        goals.AddInfo(new PuzzleGoalInfo(PuzzleGoalType.SealedPiece) { Num = 4 });
        var start = new PuzzleGoalSetting(goals);

        Collect(new(MatchingPuzzlePieceType.Red), new(MatchingPuzzlePieceType.Blue));
        Collect(new(PuzzleBombType.Medium), new(PuzzleBombType.Large));
        Collect(new(PuzzlePieceType.SealedPiece, 1), new(PuzzlePieceType.SealedPiece, 2)); // a seal counts with its last layer
        Assert.Equal([1, 2, 3], goals.InfoList.Select(goal => goal.Num));
        Assert.Equal([2, 3, 4], start.InfoList.Select(goal => goal.Num));
        Assert.Equal(PuzzleBombType.Medium, start.InfoList[1].BombType);

        goals.InfoList.ForEach(goal => goal.Num = -5);
        goals.AdvanceProgress(PuzzleGoalType.BasicPiece);
        Assert.True(goals.IsAchieved());

        void Collect(PuzzlePieceInfo wanted, PuzzlePieceInfo other)
        {
            Assert.Null(goals.GetAdvancePieceProgressAction(other));
            goals.GetAdvancePieceProgressAction(wanted)!();
        }
    }

    [Fact]
    public void A_stage_is_cleared_once_and_counts_nothing_after_that()
    {
        using var world = new TestWorld();
        var goals = new PuzzleGoalSetting(new PuzzleGoalInfo { MatchingPieceType = MatchingPuzzlePieceType.Red, Num = 1 });
        goals.AddInfo(new PuzzleGoalInfo { MatchingPieceType = MatchingPuzzlePieceType.Blue, Num = 2 });
        goals.AddInfo(new PuzzleGoalInfo(PuzzleGoalType.BreedingFloor) { Num = 2 });
        var presenter = new SceneObject("Goals").AddComponent<PuzzleGoalPresenter>();
        var clears = 0;
        presenter.Cleared += () => clears++;
        presenter.Init(goals);
        Assert.Equal((3, -1), (presenter.GetGoalNum(PuzzleGoalType.BasicPiece), presenter.GetGoalNum(PuzzleGoalType.Bomb)));

        var red = new PuzzlePieceInfo(MatchingPuzzlePieceType.Red);
        var late = presenter.GetAdvancePieceProgressAction(red)!;
        goals.InfoList.ForEach(static goal => goal.Num = 0);
        presenter.UpdateHiddenObjectProgress(); // any news lets the stage look at itself
        presenter.SetBreedingFloorNum(3);
        late();
        Assert.Equal((1, 0), (clears, presenter.GetGoalNum(PuzzleGoalType.BreedingFloor)));
        Assert.Null(presenter.GetAdvancePieceProgressAction(red));
    }
}
