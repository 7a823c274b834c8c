using System.Text.Json;
using System.Text.Json.Nodes;

namespace Brindlecourt.Tests;

public sealed class StageDocumentTests
{
    [Fact]
    public void A_document_has_its_members_under_the_names_that_stored_stages_use()
    {
        var stage = BoardPicture.Stage("R");
        var document = JsonNode.Parse(StageJson.Write(stage))!.AsObject();
        Assert.Equal(
            "_difficultyType _slotSetting _moatSetting _warpSetting _conditionReleaseAreaSetting _allPieceEraserAreaSetting "
            + "_fallingQuotaPieceAreaSetting _connectionAreaSetting pieceSpawnSetting _inclusionPieceContentsSetting _hiddenSetting "
            + "_breedingFloorSetting _sealedPieceProductionAreaSetting _transparentCoverProductionAreaSetting _actionCountLimit "
            + "_actionCountLimitB _actionCountLimitC _gaugeIncreaseRate _oneColorEraserNeighborProbability _goalSetting",
            string.Join(' ', document.Select(member => member.Key)));

        const string RedPiece = """
            {"_slotType":0,"_position":{"x":0,"y":0},"_pieceInfoSet":{"_infoList":[{"_pieceType":1,"_matchingPieceType":1,"_bombType":0,"_enduranceValue":0,"_intValue2":0,"_directionType":0}]},"_relatedPosition":{"x":-1,"y":-1},"_intValue":0}
            """;
        Assert.Equal(RedPiece, document["_slotSetting"]!["_infoList"]![0]!.ToJsonString());
    }

    [Fact]
    public void What_a_document_leaves_out_keeps_its_first_value_and_what_it_lists_takes_its_place()
    {
        var stage = PuzzleStageSetting.FromJson("StageSetting12", """
            {
              "_somethingNew": { "_deep": [1, 2] },
              "_slotSetting": { "_infoList": [{ "_position": { "x": 2, "y": 3 } }, null], "_notShufflePositionList": null },
              "pieceSpawnSetting": { "_spawnRatioSetting": { "_infoList": [{ "_pieceType": 4, "_ratio": 2.5 }] } },
              "_actionCountLimit": 17
            }
            """)!;
        Assert.Equal(("StageSetting12", 17, 1f), (stage.Name, stage.ActionCountLimit, stage.GaugeIncreaseRate));
        Assert.Equal(new Vector2Int(2, 3), Assert.Single(stage.SlotSetting.InfoList).Position);
        Assert.Empty(stage.SlotSetting.NotShufflePositionList);
        Assert.Equal(2.5f, Assert.Single(stage.PieceSpawnSetting.SpawnRatioSetting.InfoList).Ratio);
        Assert.Equal(99, stage.PieceSpawnSetting.TimeLimitPieceLimit);
    }

    [Theory]
    [InlineData("null")]
    [InlineData("""{"_actionCountLimit":"many"}""")]
    [InlineData("""{"_slotSetting":""")]
    public void A_text_that_is_no_stage_says_so(string json) =>
        Assert.Throws<JsonException>(() => PuzzleStageSetting.FromJson("StageSetting1", json));

    [Theory]
    [InlineData("StageSetting12", 12)]
    [InlineData("StageSetting 7 ", 7)]
    [InlineData("Settings", -1)]
    [InlineData("StageSettingOld", 0)]
    public void The_name_of_a_document_tells_the_stage(string name, int stageNo) =>
        Assert.Equal(stageNo, PuzzleStageSettingUtility.StageSettingNameToNo(name));

    [Fact]
    public void Play_on_a_copy_leaves_the_stage_as_it_was()
    {
        var stage = BoardPicture.Stage("RGB");
        stage.StageNo = 5;
        var copy = PuzzleStageSetting.Clone(stage);
        Assert.Equal((5, StageJson.Write(stage)), (copy.StageNo, StageJson.Write(copy)));

        copy.GoalSetting.AdvanceProgress(PuzzleGoalType.BasicPiece);
        Assert.Equal((100, 99), (stage.GoalSetting.InfoList[0].Num, copy.GoalSetting.InfoList[0].Num));
    }

    [Fact]
    public void A_kind_that_does_not_exist_keeps_a_stage_from_being_played()
    {
        var stage = BoardPicture.Stage("???");
        stage.StageNo = 3;
        Assert.True(stage.IsValid());

        stage.SlotSetting.InfoList[0].SlotType = (PuzzleSlotType)99;
        stage.SlotSetting.InfoList[1].SlotType = (PuzzleSlotType)99;
        stage.SlotSetting.InfoList[2].PieceInfoSet.Init(new PuzzlePieceInfo((PuzzlePieceType)99));
        Assert.Equal(
            "No.99はPuzzleSlotTypeに存在しません (StageSetting3)\nNo.99はPuzzlePieceTypeに存在しません (StageSetting3)",
            stage.CheckUnfinishedGimmick());
    }

    [Theory]
    [InlineData(3, 0, 5, 11, 0f, 0f)]
    [InlineData(0, 0, 2, 5, 2.4f, 2.4f)]
    public void The_cells_in_use_stand_in_the_middle(int minX, int minY, int maxX, int maxY, float x, float y)
    {
        var center = new PuzzleStageSetting([new(minX, minY), new(maxX, maxY)]).GetCenterPosition();
        Assert.Equal(x, center.X, tolerance: 1e-5f);
        Assert.Equal(y, center.Y, tolerance: 1e-5f);
    }

    [Fact]
    public void Cells_are_edited_by_doing_the_same_thing_again()
    {
        var stage = new PuzzleStageSetting();
        var cell = new Vector2Int(4, 4);
        PuzzleSlotInfo Cell() => stage.SlotSetting.GetSlotInfo(cell)!;

        stage.ChangeSlotInfo(PuzzleSlotType.TransparentCoverSlot, cell, PuzzlePieceType.None, intValue: 1, shouldCheckSame: true);
        Assert.Equal((PuzzleSlotType.TransparentCoverSlot, 1), (Cell().SlotType, Cell().IntValue));
        stage.ChangeSlotInfo(PuzzleSlotType.TransparentCoverSlot, cell, PuzzlePieceType.None, intValue: 1, shouldCheckSame: true);
        Assert.Equal((PuzzleSlotType.Normal, 0), (Cell().SlotType, Cell().IntValue));
        stage.ChangeSlotInfo(PuzzleSlotType.Normal, cell, PuzzlePieceType.None, intValue: 0, shouldCheckSame: true);
        Assert.Equal(PuzzleSlotType.NotPut, Cell().SlotType);

        // Where there is no cell there is no piece, and a cell for walking pieces takes no other.
        stage.ChangePieceSetting(cell, new PuzzlePieceInfo(PuzzlePieceType.ObstaclePiece), shouldCheckSame: false);
        Assert.Equal(PuzzlePieceType.None, Cell().PieceInfoSet.TopPieceType);
        stage.ChangeSlotInfo(PuzzleSlotType.AutoMovePieceSlot, cell, PuzzlePieceType.None, intValue: 0, shouldCheckSame: false);
        stage.ChangePieceSetting(cell, new PuzzlePieceInfo(PuzzlePieceType.ObstaclePiece), shouldCheckSame: false);
        Assert.Equal(PuzzlePieceType.None, Cell().PieceInfoSet.TopPieceType);
        stage.ChangePieceSetting(cell, new PuzzlePieceInfo(PuzzlePieceType.AutoMovePiece), shouldCheckSame: false);
        Assert.Equal(PuzzlePieceType.AutoMovePiece, Cell().PieceInfoSet.TopPieceType);
    }

    [Fact]
    public void What_is_hidden_in_a_stage_is_its_goal()
    {
        var stage = new PuzzleStageSetting();
        stage.ChangeHiddenObjectSetting(new Vector2Int(0, 0), sizeNo: 0, DirectionType.Right);
        stage.ChangeHiddenObjectSetting(new Vector2Int(4, 4), sizeNo: 0, DirectionType.Right);
        Assert.Equal((PuzzleGoalType.HiddenObject, 2), Goals().Single());

        // One in the place of another only takes that one away.
        stage.ChangeHiddenObjectSetting(new Vector2Int(5, 4), sizeNo: 1, DirectionType.Right);
        Assert.Equal((PuzzleGoalType.HiddenObject, 1), Goals().Single());
        stage.ChangeHiddenObjectSetting(new Vector2Int(1, 0), sizeNo: 0, DirectionType.Right);
        Assert.Empty(Goals());

        IEnumerable<(PuzzleGoalType, int)> Goals() => stage.GoalSetting.InfoList.Select(goal => (goal.GoalType, goal.Num));
    }
}
