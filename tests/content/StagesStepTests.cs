using Brindlecourt.Content;

namespace Brindlecourt.Tests;

public sealed class StagesStepTests : IDisposable
{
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
        var problem = Assert.Single(Pack(("default/wrong.stage", text)));
        Assert.Contains($"wrong.stage({line}): error CONTENT: ", problem);
        Assert.Contains(advice, problem);
    }

    [Fact]
    public void Stages_are_numbered_without_a_gap()
    {
        const string Text = "goals red 5\n1 ???\n2 ???\n3 ???";
        Assert.Contains("002.stage", Assert.Single(Pack(("001.stage", Text), ("003.stage", Text))));
    }

    [Fact]
    public void A_picture_becomes_a_stage()
    {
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
            C = [colorchange 3] ?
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
        Assert.Equal([(PuzzleGoalType.BasicPiece, 5), (PuzzleGoalType.SealedPiece, 1), (PuzzleGoalType.Bomb, 2), (PuzzleGoalType.HiddenObject, 1)],
            stage.GoalSetting.InfoList.Select(goal => (goal.GoalType, goal.Num)));
        Assert.Equal("RandomMatchingPiece SealedPiece", Contents(1, 3));
        Assert.Equal(MatchingPuzzlePieceType.Red, Cell(2, 3).PieceInfoSet.TopMatchingPieceType);
        Assert.Equal((PuzzleSlotType.ColorChangeSlot, 3), (Cell(3, 1).SlotType, Cell(3, 1).IntValue));
        Assert.Equal(PuzzleSlotType.NotPut, Cell(0, 2).SlotType);
        Assert.True(stage.MoatSetting.ExistMoat(new(0, 1), new(0, 2)));
        Assert.Equal([new(0, 0), new(1, 0)], stage.BreedingFloorSetting.PositionList);
        Assert.Equal([2, 2], stage.HiddenSetting.HiddenFloorSettingList.Select(floor => floor.EnduranceValue));

        // Column d is fed by the warp, and column c has a rule of its own further up.
        Assert.Equal(new Vector2Int(0, 3), Cell(3, 2).RelatedPosition);
        var spawn = stage.PieceSpawnSetting;
        Assert.Equal([new(0, 5), new(1, 5), new(2, 4)], spawn.PositionList.OrderBy(position => position.X));
        var rule = Assert.Single(spawn.UniqueSpawnInfoList);
        Assert.Equal((PuzzleUniqueSpawnType.BasicRed, true), (rule.UniqueSpawnType, rule.IsExcepted));
        Assert.Equal(4, spawn.MaxPopNumSetting.GetPieceMaxPopNum(PuzzleSpwanPieceType.HardObstaclePieceRandom));

        PuzzleSlotInfo Cell(int x, int y) => stage.SlotSetting.GetSlotInfo(new Vector2Int(x, y))!;

        string Contents(int x, int y) => string.Join(' ', Cell(x, y).PieceInfoSet.InfoList.Select(info => info.PieceType));
    }

    private string Output(string path) => Path.Combine(_folder.FullName, "out", "PuzzleData", path);

    private IReadOnlyList<string> Pack(params (string Name, string Text)[] stages)
    {
        Directory.CreateDirectory(Path.Combine(_folder.FullName, "stages", "default"));
        foreach (var (name, text) in stages)
        {
            File.WriteAllText(Path.Combine(_folder.FullName, "stages", name), text);
        }

        var problems = new Problems();
        new StagesStep().PackIfChanged(_folder.FullName, Path.Combine(_folder.FullName, "out"), problems);
        return problems.Lines;
    }
}
