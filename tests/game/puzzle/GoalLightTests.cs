using static Brindlecourt.PuzzlePieceType;

namespace Brindlecourt.Tests;

/// <summary>What shines on the board of a lost stage.</summary>
public sealed class GoalLightTests
{
    /// <summary>Each letter is something that a goal can ask for; the apples stand between them.</summary>
    private static readonly Dictionary<char, PuzzlePieceInfo[]> Special = new()
    {
        ['c'] = [new(ObstaclePiece)],
        ['s'] = [new(MatchingPuzzlePieceType.Red), new(SealedPiece, 3)],
        ['p'] = [new(MatchingPuzzlePieceType.Red), new(PackingPiece, 2)],
        ['d'] = [new(MatchingPuzzlePieceType.Blue), new(BreedingPiece, 2)],
        ['b'] = [new(BreedingSourcePiece)],
        ['1'] = [new(PuzzleBombType.Small)],
    };

    [Theory]
    [InlineData(PuzzleGoalType.BasicPiece, "R.s......")]         // the apple in the parcel is not seen
    [InlineData(PuzzleGoalType.ObstaclePiece, ".c.......")]
    [InlineData(PuzzleGoalType.SealedPiece, "..s......")]        // whatever it still takes
    [InlineData(PuzzleGoalType.PackingPiece, "...p.....")]
    [InlineData(PuzzleGoalType.BreedingPiece, "....db...")]      // with the one that it comes from
    [InlineData(PuzzleGoalType.Bomb, "......1..")]
    [InlineData(PuzzleGoalType.BreedingFloor, "R........")]
    [InlineData(PuzzleGoalType.HiddenObject, ".c.......")]      // the cloth that may hide it
    [InlineData(PuzzleGoalType.TransparentCoverSlot, ".......G.")]
    [InlineData(PuzzleGoalType.DamageReleasePassThroughSlot, "........Y")]
    public void What_a_goal_still_asks_for_shines_and_nothing_else(PuzzleGoalType goalType, string shining)
    {
        const string Picture = "Rcspdb1GY";
        var goal = new PuzzleGoalInfo(goalType) { MatchingPieceType = MatchingPuzzlePieceType.Red, Num = 1 };
        using var board = new TestBoard(Picture, Special, goal, stage =>
        {
            stage.BreedingFloorSetting.PositionList.Add(new Vector2Int(0, 0));
            stage.HiddenSetting.HiddenFloorSettingList.Add(new() { Position = new Vector2Int(1, 0), EnduranceValue = 1 });
            stage.SetSlot(7, 0, PuzzleSlotType.TransparentCoverSlot);
            stage.SetSlot(8, 0, PuzzleSlotType.DamageReleasePassThroughSlot, 2);
        });
        Assert.Equal(BoardPicture.Mark(Picture, Cells(shining)), BoardPicture.Mark(Picture, PuzzleGoalLights.FindCells(board.Stage)));

        board.Goals.CurrentGoalSetting.InfoList[0].Num = 0;
        Assert.Empty(PuzzleGoalLights.FindCells(board.Stage));
    }

    private static List<Vector2Int> Cells(string picture) =>
        [.. picture.Index().Where(static cell => cell.Item != '.').Select(static cell => new Vector2Int(cell.Index, 0))];
}
