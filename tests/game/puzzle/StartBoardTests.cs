namespace Brindlecourt.Tests;

public sealed class StartBoardTests
{
    [Fact]
    public void Random_pieces_match_nowhere_but_can_be_made_to()
    {
        for (var game = 0; game < 50; game++)
        {
            var stage = BoardPicture.Stage("?????????/??RR?BB??/?????????/?????????/?????????");
            RandomMatchingPieceDeterminer.Determine(stage);
            Assert.False(PuzzleMatchChecker.Check(stage.SlotSetting.GetMatchingPieceInfoSet(true)).IsMatch);
            Assert.Contains(Enumerable.Range(0, 5), row => HasMove(stage, row));
        }
    }

    /// <summary>
    /// The upper row holds a move from the start, but the player cannot reach it. So the lower row must get one.
    /// </summary>
    [Theory]
    [InlineData("condition")]
    [InlineData("eraser")]
    [InlineData("cells")]
    [InlineData("bomb")]
    public void What_is_closed_at_the_start_counts_as_no_move(string closedBy)
    {
        for (var game = 0; game < 20; game++)
        {
            var stage = BoardPicture.Stage("RR.R/..../????");
            OnlyDraw(stage, PuzzleSpwanPieceType.BasicRed, PuzzleSpwanPieceType.BasicBlue);
            Vector2Int[] closed = [new(0, 2), new(1, 2), new(2, 2), new(3, 2)];
            switch (closedBy)
            {
                case "condition":
                    stage.ConditionReleaseAreaSetting.InfoList.Add(new() { MinPosition = closed[0], MaxPosition = closed[3] });
                    break;
                case "eraser":
                    stage.AllPieceEraserAreaSetting.InfoList.Add(new() { Position = closed[0] });
                    stage.AllPieceEraserAreaSetting.InfoList.Add(new() { Position = closed[2] });
                    break;
                case "cells":
                    Array.ForEach(closed, cell =>
                        stage.SlotSetting.GetSlotInfo(cell)!.SlotType = PuzzleSlotType.DamageReleaseSlot);
                    break;
                case "bomb":
                    stage.SlotSetting.GetSlotInfo(closed[0])!.PieceInfoSet.Init(new PuzzlePieceInfo(PuzzleBombType.Small));
                    stage.ConditionReleaseAreaSetting.InfoList.Add(new() { MinPosition = closed[0], MaxPosition = closed[3] });
                    break;
            }

            RandomMatchingPieceDeterminer.Determine(stage);
            Assert.True(HasMove(stage, row: 0));
        }
    }

    [Theory]
    [InlineData("RR?")]
    [InlineData("?.?")]
    public void No_cell_stays_without_a_piece_when_no_colour_fits_and_nothing_can_move(string picture)
    {
        var stage = BoardPicture.Stage(picture);
        OnlyDraw(stage, PuzzleSpwanPieceType.BasicRed);
        RandomMatchingPieceDeterminer.Determine(stage);
        Assert.Equal(
            picture.Count(letter => letter != '.'), stage.SlotSetting.GetPieceInfoList(PuzzlePieceType.BasicPiece).Count);
    }

    private static void OnlyDraw(PuzzleStageSetting stage, params PuzzleSpwanPieceType[] kinds)
    {
        var rows = stage.PieceSpawnSetting.SpawnRatioSetting.InfoList;
        rows.Clear();
        rows.AddRange(kinds.Select(kind => new PuzzlePieceSpawnRatioInfo { PieceType = kind }));
    }

    /// <summary>Whether some swap within the row or with the one above it matches.</summary>
    private static bool HasMove(PuzzleStageSetting stage, int row)
    {
        var snapshot = stage.SlotSetting.GetMatchingPieceInfoSet(true);
        return Enumerable.Range(0, PuzzleSizeConfig.STAGE_SIZE_X).Select(x => new Vector2Int(x, row)).Any(cell =>
            new[] { cell with { X = cell.X + 1 }, cell with { Y = row + 1 } }.Any(neighbor =>
                PuzzleMatchChecker.Check(snapshot, new(default, cell, default), new(default, neighbor, default)).IsMatch));
    }
}
