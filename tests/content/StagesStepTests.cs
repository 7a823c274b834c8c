/*
 * Runs StagesStep over stage files written as text and checks either the advice it gives or the
 * JSON it writes. Pack puts the files into a temporary folder, runs the step and returns the lines
 * of its problems. Tests of refused stages expect exactly one such line. Tests of accepted stages
 * expect none, then read the written setting back through PuzzleStageSetting and compare it with
 * the text. Cells are named as on a chess board, so a1 is (0, 0) in the setting.
 */
using Brindlecourt.Content;

namespace Brindlecourt.Tests;

public sealed class StagesStepTests : IDisposable
{
    /// <summary>
    /// Holds the sources under 'stages' and the results under 'out'. xUnit makes a new instance for
    /// each test, so stages of one case never count in another.
    /// </summary>
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("stages");

    public void Dispose() => _folder.Delete(recursive: true);

    [Theory]
    [InlineData("goals red 5\n1 ???\n2 ???\n2 ???", 4, "each once")]
    [InlineData("goals red 5\n1 ??????????", 2, "up to 9 cells")]
    [InlineData("goals red 5\n1 ?S?", 2, "'S' has no meaning yet")]
    [InlineData("goals red 5\n\nS = ? + seeled 2\n1 ?S?", 4, "'seeled', but it takes None, BasicPiece")]
    [InlineData("goals red 5\nG = ?\n1 ???", 2, "a free letter")]
    [InlineData("goals red 5\nS = ? + hard 2\n1 ?S?", 3, "cannot lie in a Normal cell")]   // it would push the piece out
    [InlineData("goals red 5\n1 ???\nwall c4 up", 3, "'up', but it takes Top")]
    [InlineData("goals red 5 6\n1 ???", 1, "nothing more")]
    [InlineData("goals red 5\n1 ???\ntime 30", 3, "No line begins with 'time'")]
    [InlineData("goals red 5\n1 ???\nwarp a1 b1", 3, "from a ':' cell")]
    [InlineData("1 ???\n2 ???\n3 ???", 1, "one to 4 goals")]
    [InlineData("goals red 5, red 6\n1 ???\n2 ???\n3 ???", 1, "no two the same")]
    [InlineData("goals sealed\n1 ???\n2 ???\n3 ???", 1, "asks for nothing")]
    [InlineData("goals red 5\nfalling red, blue, green, pink 0\n1 ???\n2 ???\n3 ???", 1, "fewer than 4 colours")]
    [InlineData("goals red 5\nfalling yellow, blue, green, pink\n1 ???\n2 ???\n3 ???", 1, "none falls in")]
    [InlineData("goals red 5\nfalling red, blue, green, pink, obstacle 0.5\n1 ???\n2 ???\n3 ???", 1, "max 4")]
    [InlineData("goals red 5\nF = hiddenfloor 4 + ?\n1 ?F?", 3, "'4', but it takes 1 to 3")]
    [InlineData("goals red 5\nF = hiddenfloor 1 + ?\nhiddenobject a1 top 1x2\n1 F??\n2 ???\n3 ???", 1, "can be seen")]
    [InlineData("goals red 5\nhiddenobjectarea a2\n1 ????\n2 ????\n3 ????\n4 ????", 1, "a hiddenobject of its own")]
    [InlineData("goals obstacle 2\nX = obstacle\n1 ???\n2 ???\n3 X??", 1, "there are 1 and none falls in")]
    [InlineData("goals red 5\n1 ?????\n2 ?---?\n3 ?????", 1, "falls into c1.")]
    [InlineData("moves 0\ngoals red 5\n1 ???\n2 ???\n3 ???", 1, "needs moves")]
    [InlineData("goals red 5\n1 ??", 1, "Nothing on the board can be moved")]
    public void A_stage_that_cannot_be_played_is_refused_with_advice(string text, int line, string advice)
    {
        // Single also guards against follow-up errors: one mistake must not bring a second line of
        // advice.
        var problem = Assert.Single(Pack(("default/wrong.stage", text)));
        Assert.Contains($"wrong.stage({line}): error CONTENT: ", problem);
        Assert.Contains(advice, problem);
    }

    /// <summary>
    /// X is the middle cell, c3. Only red, yellow, green and blue fall on this board, so whatever
    /// needs pink is refused, and so is a gimmick of five colours, whose fifth is purple. Where two
    /// things claim a cell, the later line is the one refused, which is why the belt and the
    /// release area appear in both orders. Goals are held against what the board can give: one
    /// fallingquotaarea at its start counts 3, so a goal of 4 is out of reach.
    /// </summary>
    [Theory]
    [InlineData("X = [beltconveyor] ?", "No closed loop runs through c3")]
    [InlineData("X = ?; beltconveyor a2-e2 c2", "c2 is taken already")]
    [InlineData("X = ?; beltconveyor a2-e3", "one row or column")]
    [InlineData("X = [colorchange red] ?; beltconveyor a3-e3", "c3 cannot be a BeltConveyor")]
    [InlineData("X = ?; fallingquotaarea a1; alleraserarea b2 4", "b2 is taken already")]
    [InlineData("X = ?; sealedproductionarea e2 1", "leaves the board at f2")]
    [InlineData("X = ?; beltconveyor a3-e3; conditionreleasearea a2 b3 red 5", "cannot stand on the BeltConveyor at a3")]
    [InlineData("X = ?; conditionreleasearea a2 b3 red 5; beltconveyor a3-e3", "a3 is taken already")]
    [InlineData("X = [damagerelease 1] none; hiddenobjectarea b2", "cannot stand on the DamageReleaseSlot at c3")]
    [InlineData("X = ?; hiddenobject a1 top 1x2; hiddensniperobject a2 top 1x2", "Something else is hidden at a2")]
    [InlineData("X = ?; connectionarea a1-c1 e1", "a gap before e1")]
    [InlineData("X = ?; fallingquotaarea a1 3", "0 to 2")]
    [InlineData("X = ?; sealedproductionarea a1 0", "1 to 3")]
    [InlineData("X = colorerase 3", "4 to 6")]
    [InlineData("X = ?; conditionreleasearea a1 b1 red 0", "1 to 99")]
    [InlineData("X = ?; conditionreleasearea b1 a1 red 5", "lower left cell first")]
    [InlineData("X = ?; conditionreleasearea a1 b1 pink 5", "conditionreleasearea asks for Pink")]
    [InlineData("X = ?; alleraserarea a1 5", "alleraserarea asks for Purple")]
    [InlineData("X = ?; transparentcoverproductionarea c1", "without its goal")]
    [InlineData("X = switchingquota open + sealed 1", "would never flip")]
    [InlineData("X = onedirectioneraser red top 5 0; alleraserarea b2 4", "out of a closed area")]
    [InlineData("X = togetherdisappear 0 + packing 1", "would never go with the others")]
    [InlineData("X = onedirectioneraser red top 5 0 + packing 1", "would never sweep")]
    [InlineData("X = onedirectioneraser red top 0 0", "1 to 99")]
    [InlineData("X = onedirectioneraser pink top 5 0", "onedirectioneraser asks for Pink")]
    [InlineData("X = ? + colorpacking pink 1", "colorpacking asks for Pink")]
    [InlineData("X = timelimit pink 9", "timelimit asks for Pink")]
    [InlineData("X = colorerase 5", "colorerase asks for Purple")]
    [InlineData("X = breedingfloor + semipermanentquota", "reaches the floor at c3")]
    [InlineData("X = hiddenfloor 1 + basicproduction; F = hiddenfloor 1 + ?; 6 ??F??; 7 ??X??; hiddenobject c6 top 1x2", "reaches the floor at c7")]
    [InlineData("X = rising red; goals rising", "needs new ones")]
    [InlineData("X = ?; falling inclusion 0.2 max 4; inclusion onecoloreraser", "would never end")]
    [InlineData("X = automove red", "cannot lie in a Normal cell")]
    [InlineData("X = fallingquota", "needs cells at which it leaves")]
    [InlineData("X = fallingquota; fallingquotagoal c3", "on its goal already")]
    [InlineData("X = ?; rising e1-f1 max 2", "No piece can lie at f1,")]
    [InlineData("X = obstacle; rising a1 max 2; goals obstacle", "push the ObstaclePiece off the board")]
    [InlineData("X = ? + sealed 1; rising c1 max 2; goals sealed", "push the SealedPiece off the board")]
    [InlineData("X = ?; goals fallingquota 1", "there are 0 and none")]
    [InlineData("X = ?; fallingquotaarea a2; fallingquotagoal a1; goals fallingquota 4", "there are 3 and none")]
    [InlineData("X = [transparentcover] ?; goals transparentcover 2", "there are 1 and none")]
    [InlineData("X = [automove] automove red; goals automove 2", "there are 1 and none")]
    [InlineData("X = ?; spawn c6 obstacle", "spawn c9 ObstaclePiece max 4")]
    [InlineData("X = ?; inclusion sniper; goals sniper 2", "there are 0 and none")]
    [InlineData("X = basicproduction; wall c2 left, c2 right, b3 right, d3 left", "Nothing ever falls into c2.")]
    [InlineData("X = [damagereleasepassthrough 1] none; wall c3 left, c3 right, c3 top", "Nothing ever falls into c3.")]
    public void A_gimmick_that_cannot_work_is_refused_with_advice(string lines, string advice)
    {
        // Five columns, a to e, and five rows. A case may add rows above, as the one with c6 and
        // c7 does, and may define X after the picture that uses it.
        const string Board = "goals red 5; falling red, yellow, green, blue; 5 ?????; 4 ?????; 3 ??X??; 2 ?????; 1 ?????";
        // Semicolons become line breaks, which keeps a whole stage on one line here. The blank
        // after each one stays as an indent, so the reader has to accept indented lines.
        Assert.Contains(advice, Assert.Single(Pack(("default/all.stage", $"{Board}; {lines}".Replace(';', '\n')))));
    }

    /// <summary>
    /// Goes through the rarer lines of the format in one stage. A new kind of line can be added to
    /// the text here, with a check of the field it fills below.
    /// </summary>
    [Fact]
    public void A_stage_file_can_say_all_that_a_stage_holds()
    {
        Assert.Empty(Pack(("default/all.stage", """
            goals fallingquota, rising 9, automove 9, sniper 9
            falling red, yellow, green, blue, purple, inclusion 0.1 max 2
            gauge 0.8, beside 30
            inclusion sniper 3, weakpiece2
            timelimit 12
            always fallingquota
            rising a1 c1-d1 max 4
            automove max 1
            fallingquotagoal h1-i1
            never fallingquota a9 a10, onecoloreraser b1, sealed c1, transparentcover d1
            beltconveyor a1-b1-b2-a2-a1, e1-f1
            damagerelease g2-i2
            conditionreleasearea a3 c4 red 12
            alleraserarea d3 5
            fallingquotaarea f3 1
            sealedproductionarea h3 3 2
            connectionarea a5-c5-c6, d6-d5
            hiddensniperobject a7 right 1x2
            D = [damagerelease 2] none
            M = [automove] automove blue
            F = hiddenfloor 1 + switchingquota open

            9 ?????????
            8 ?????????
            7 FF??M????
            6 ?????????
            5 ?????????
            4 ?????????
            3 ?????????
            2 ??????D?-
            1 ?????????
            """)));
        var stage = PuzzleStageSetting.FromJson("", File.ReadAllText(Output("DefaultStageSetting/all")))!;
        var spawn = stage.PieceSpawnSetting;

        // The catalogue lies outside PuzzleData, hence the step up from the folder that Output
        // answers.
        Assert.Equal(0, StageJson.Read<PuzzleStageSettingCatalog>(File.ReadAllText(Output($"../{PuzzleStageSettingCache.CatalogPath}"))).MaxStageGroupDefault);
        // The goal was written without a number, so it takes the pieces of one whole area.
        Assert.Equal(PuzzleFallingQuotaPieceArea.PIECE_NUM, stage.GoalSetting.InfoList[0].Num);
        Assert.Equal((0.8f, 30f, 12), (stage.GaugeIncreaseRate, stage.OneColorEraserNeighborProbability, spawn.TimeLimitPieceLimit));
        // A kind written without a ratio, like weakpiece2, gets 1.
        Assert.Equal(["SniperPiece 3", "WeakPiece2 1"], stage.InclusionPieceContentsSetting.InfoList.Select(info => $"{info.ContentsType} {info.Ratio}"));
        Assert.Equal([PuzzlePieceType.FallingQuotaPiece], spawn.MaxPopNumSetting.AlwaysPopPieceTypeList);
        Assert.Equal((4, 1), (spawn.MaxPopNumSetting.RisingPieceMaxNum, spawn.MaxPopNumSetting.AutoMovePieceMaxNum));
        // Ranges are filled in and keep their direction: a5-c5-c6 gives a5 b5 c5 c6, while d6-d5
        // stays d6 d5. The two cells of 'never fallingquota' part ways: a9 is on the board, a10 is
        // above its top row and goes to the list of spawn positions. The lists stand in the same
        // order as the expected strings, so both must change together.
        Assert.Equal(["a1 c1 d1", "h1 i1", "a9", "a10", "b1", "c1", "d1", "a5 b5 c5 c6", "d6 d5"], new[]
        {
            spawn.RisingPieceSpwanPositionList, stage.SlotSetting.FallingQuotaPieceGoalPositionList,
            spawn.UnableAppearFallingQuotaPiecePositionList, spawn.FallingQuotaPieceNotSpawnPositionList,
            spawn.UnableAppearOneColorEraserPositionList, spawn.NotProductionSealedPiecePositionList,
            spawn.NotProductionTransparentCoverPositionList,
        }.Concat(stage.ConnectionAreaSetting.AreaInfos.Select(info => info.Positions)).Select(cells => string.Join(' ', cells.Select(Name))));
        // Each cell of a path points to the next and the last one back to the first, also where
        // the path is not drawn closed: e1-f1 gives e1>f1 and f1>e1. The slots come row by row
        // from the bottom, so a2>a1 follows the whole of row 1. A cell without a successor has a
        // negative X and is left out.
        Assert.Equal(
            "a1>b1 b1>b2 e1>f1 f1>e1 a2>a1 b2>a2 g2>h2 h2>i2 i2>g2",
            string.Join(' ', stage.SlotSetting.InfoList.Where(info => info.RelatedPosition.X >= 0)
                .Select(info => $"{Name(info.Position)}>{Name(info.RelatedPosition)}")));
        // These are g2, h2 and i2. The letter D gives g2 its 2, h2 has no number of its own and
        // gets 3, and i2, a hole in the picture, becomes the transparent kind.
        Assert.Equal(
            [(PuzzleSlotType.DamageReleaseSlot, 2), (PuzzleSlotType.DamageReleaseSlot, 3), (PuzzleSlotType.TransparentDamageReleaseSlot, 0)],
            Enumerable.Range(6, 3).Select(x => stage.SlotSetting.GetSlotInfo(new(x, 1))!).Select(info => (info.SlotType, info.IntValue)));
        // From a3 to c4 are 3 columns by 2 rows.
        Assert.Equal(6, Assert.Single(stage.ConditionReleaseAreaSetting.InfoList).GetAllWorldPositionList().Count);
        Assert.Equal(PuzzleAllPieceEraserArea.ColorsType.Five, Assert.Single(stage.AllPieceEraserAreaSetting.InfoList).ColorsType);
        Assert.Equal(1, Assert.Single(stage.FallingQuotaPieceAreaSetting.AreaInfos).Progress);
        // The first number belongs to the area, the second to the pieces it makes.
        Assert.True(Assert.Single(stage.SealedPieceProductionAreaSetting.InfoList) is { EnduranceValue: 3, PieceEnduranceValue: 2 });
        Assert.Equal(1, stage.HiddenSetting.HiddenSniperObjectNum);

        // A sun box keeps its pieces, a wardrobe stands on empty cells.
        Assert.Equal([PuzzlePieceType.RandomMatchingPiece, PuzzlePieceType.None], [Top(4, 2), Top(5, 2)]);

        // Takes positions counted from 0, so Top(4, 2) is e3 and Top(5, 2) is f3.
        PuzzlePieceType Top(int x, int y) => stage.GetPieceInfoSet(new(x, y)).TopPieceType;

        // Turns a position back into the notation of the stage text, so (0, 0) becomes a1.
        static string Name(Vector2Int cell) => $"{(char)('a' + cell.X)}{cell.Y + 1}";
    }

    [Fact]
    public void Stages_are_numbered_without_a_gap()
    {
        // A stage that passes on its own, so the gap in the numbers is the only thing left to
        // report.
        const string Text = "goals red 5\n1 ???\n2 ???\n3 ???";
        Assert.Contains("002.stage", Assert.Single(Pack(("001.stage", Text), ("003.stage", Text))));
    }

    /// <summary>
    /// Follows a picture through to the setting: letters, holes, a wall, a warp and the places
    /// where new pieces come in.
    /// </summary>
    [Fact]
    public void A_picture_becomes_a_stage()
    {
        // The number before a row sets its height, so row 5 is y = 4. A remark, a blank line and
        // the column letters under the picture are accepted without a problem.
        Assert.Empty(Pack(("default/good.stage", """
            # Two rows over a floor, and a way round it.
            moves 17, b 19
            goals blue 5, sealed, bomb large 2, hiddenobject
            falling red, blue 0.5, green, pink, hardobstaclepiece1 0.2 max 4
            spawn c6 not red
            wall a2 top
            warp a4 d3
            still b4
            S = ? + sealed 2
            C = [colorchange blue] ?
            F = hiddenfloor 2 + breedingfloor + blue
            hiddenobject a1 right 1x2

            5 ??--
            4 :SR-
            3 -??:
            2 ???C
            1 FF??
              abcd
            """)));
        var stage = PuzzleStageSetting.FromJson("good", File.ReadAllText(Output("DefaultStageSetting/good")))!;

        Assert.Equal((17, 19, 0), (stage.ActionCountLimit, stage.ActionCountLimitB, stage.ActionCountLimitC));
        // Goals without a number count what the picture holds: one S makes one sealed piece, one
        // hiddenobject line one hidden object. The size of the bomb is not part of its number.
        Assert.Equal([(PuzzleGoalType.BasicPiece, 5), (PuzzleGoalType.SealedPiece, 1), (PuzzleGoalType.Bomb, 2), (PuzzleGoalType.HiddenObject, 1)],
            stage.GoalSetting.InfoList.Select(goal => (goal.GoalType, goal.Num)));
        // The cell is b4. The contents run from the inside out, the piece first and then its seal.
        Assert.Equal("RandomMatchingPiece SealedPiece", Contents(1, 3));
        // R is not defined in the text and still gives red, which is why letters of colours cannot
        // be given another meaning.
        Assert.Equal(MatchingPuzzlePieceType.Red, Cell(2, 3).PieceInfoSet.TopMatchingPieceType);
        // The colour of the slot is kept as a number, 3 for blue.
        Assert.Equal((PuzzleSlotType.ColorChangeSlot, 3), (Cell(3, 1).SlotType, Cell(3, 1).IntValue));
        Assert.Equal(PuzzleSlotType.NotPut, Cell(0, 2).SlotType);
        // The wall on top of a2 is held as the pair of cells it parts, a2 and a3.
        Assert.True(stage.MoatSetting.ExistMoat(new(0, 1), new(0, 2)));
        // F stands at a1 and b1 and fills two lists at once, the breeding floor here and the
        // hidden floor below.
        Assert.Equal([new(0, 0), new(1, 0)], stage.BreedingFloorSetting.PositionList);
        Assert.Equal([2, 2], stage.HiddenSetting.HiddenFloorSettingList.Select(floor => floor.EnduranceValue));

        // Column d is fed by the warp, and column c has a rule of its own further up.
        Assert.Equal(new Vector2Int(0, 3), Cell(3, 2).RelatedPosition);
        var spawn = stage.PieceSpawnSetting;
        // Pieces come in one cell above the highest cell of a column. Columns a and b reach row 5,
        // so y is 5, and column c ends at c4, so y is 4. The list is sorted here because its order
        // does not matter.
        Assert.Equal([new(0, 5), new(1, 5), new(2, 4)], spawn.PositionList.OrderBy(position => position.X));
        var rule = Assert.Single(spawn.UniqueSpawnInfoList);
        // 'not red' is stored as the colour red with the exception flag set.
        Assert.Equal((PuzzleUniqueSpawnType.BasicRed, true), (rule.UniqueSpawnType, rule.IsExcepted));
        // The limit was written for hardobstaclepiece1, but it is kept under the random kind.
        Assert.Equal(4, spawn.MaxPopNumSetting.GetPieceMaxPopNum(PuzzleSpwanPieceType.HardObstaclePieceRandom));

        PuzzleSlotInfo Cell(int x, int y) => stage.SlotSetting.GetSlotInfo(new Vector2Int(x, y))!;

        string Contents(int x, int y) => string.Join(' ', Cell(x, y).PieceInfoSet.InfoList.Select(info => info.PieceType));
    }

    /// <summary>
    /// Expects the path without an extension, since the settings are written without one.
    /// </summary>
    private string Output(string path) => Path.Combine(_folder.FullName, "out", "PuzzleData", path);

    /// <summary>
    /// Names may contain a folder: 'default/' holds stages with names, the top folder the numbered
    /// ones.
    /// </summary>
    private IReadOnlyList<string> Pack(params (string Name, string Text)[] stages)
    {
        foreach (var (name, text) in stages)
        {
            var file = Path.Combine(_folder.FullName, "stages", name);
            // Needed for names with a folder, as WriteAllText does not create one.
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, text);
        }

        // A fresh list, so the lines returned belong to this run alone.
        var problems = new Problems();
        new StagesStep().PackIfChanged(_folder.FullName, Path.Combine(_folder.FullName, "out"), problems);
        return problems.Lines;
    }
}
