namespace Brindlecourt.Content;

/// <summary>Reads a stage as people write it: a picture of the board in letters, and lines about everything else.</summary>
internal sealed class StageReader
{
    private const string Ruler = "abcdefghi";

    private readonly string _file;
    private readonly Problems _problems;
    private readonly PuzzleStageSetting _stage = new([]);
    private readonly StagePicture _picture;

    /// <summary>What reads the items of a line, by its first word.</summary>
    private readonly Dictionary<string, Action<StageItem>> _readers;

    private StageReader(string file, Problems problems)
    {
        _file = file;
        _problems = problems;
        _picture = new StagePicture(_stage);
        var layout = new StageLayout(_stage);
        _readers = new()
        {
            ["moves"] = ReadMoves,
            ["goals"] = ReadGoal,
            ["falling"] = ReadFalling,
            ["difficulty"] = item => _stage.DifficultyType = item.Kind<PuzzleDifficultyType>(),
            ["gauge"] = ReadGauge,
            ["still"] = item => Mark(_stage.SlotSetting.NotShufflePositionList, item.Cells()),
            ["spawn"] = ReadSpawn,
            ["wall"] = item => _stage.ChangeMoatState(item.Cell(), item.Kind<DirectionType>()),
            ["warp"] = ReadWarp,
            ["always"] = item => Mark(Spawn.MaxPopNumSetting.AlwaysPopPieceTypeList, [item.Kind<PuzzlePieceType>()]),
            ["never"] = ReadNever,
            ["rising"] = ReadRising,
            ["automove"] = item => Spawn.MaxPopNumSetting.AutoMovePieceMaxNum = ReadMax(item),
            ["timelimit"] = item => Spawn.TimeLimitPieceLimit =
                item.Number(PuzzleBalanceValue.TIME_LIMIT_PIECE_MIN, PuzzleBalanceValue.TIME_LIMIT_PIECE_MAX),
            ["inclusion"] = ReadInclusion,
            ["fallingquotagoal"] = item => Mark(_stage.SlotSetting.FallingQuotaPieceGoalPositionList, item.Cells()),
            ["beltconveyor"] = layout.ReadBelt,
            ["damagerelease"] = layout.ReadDrawers,
            ["hiddenobject"] = layout.ReadHiddenObject,
            ["hiddensniperobject"] = layout.ReadHiddenSniperObject,
            ["hiddenobjectarea"] = layout.ReadHiddenObjectArea,
            ["conditionreleasearea"] = layout.ReadConditionReleaseArea,
            ["alleraserarea"] = layout.ReadAllEraserArea,
            ["fallingquotaarea"] = layout.ReadFallingQuotaPieceArea,
            ["connectionarea"] = layout.ReadConnectionArea,
            ["sealedproductionarea"] = layout.ReadSealedPieceProductionArea,
            ["transparentcoverproductionarea"] = layout.ReadTransparentCoverProductionArea,
        };
        _stage.InclusionPieceContentsSetting.InfoList.Clear();
        Spawn.SpawnRatioSetting.InfoList.Clear();
    }

    private PuzzlePieceSpawnSetting Spawn => _stage.PieceSpawnSetting;

    /// <summary>None when something is wrong with it.</summary>
    /// <param name="isTrial">Whether things may wait in vain for a colour, to show what the stage is without them.</param>
    public static PuzzleStageSetting? Read(string file, Problems problems, bool isTrial = false)
    {
        var known = problems.Count;
        var reader = new StageReader(file, problems);
        reader.ReadLines();
        if (problems.Count == known)
        {
            reader.Complete();
            foreach (var advice in StageRules.Check(reader._stage))
            {
                problems.Add(file, 1, advice);
            }

            foreach (var advice in StageRules.CheckColors(reader._stage))
            {
                (isTrial ? (Action<string, int, string>)problems.Warn : problems.Add)(file, 1, advice);
            }
        }

        return problems.Count == known ? reader._stage : null;
    }

    /// <summary>
    /// In the file the lines can stand anywhere: letters are read before the picture, and the picture before what is said of its
    /// cells.
    /// </summary>
    private void ReadLines()
    {
        var lines = File.ReadAllLines(_file).Select((line, index) => (No: index + 1, Text: line.Split('#')[0].Trim()))
            .Where(line => line.Text.Length > 0 && !Ruler.StartsWith(line.Text, StringComparison.Ordinal)).ToList();
        Read(lines.Where(line => IsLetter(line.Text)), _picture.ReadLetter);
        Read(lines.Where(line => IsRow(line.Text)), _picture.ReadRow);
        Read(lines.Where(line => !IsLetter(line.Text) && !IsRow(line.Text)), ReadItems);

        static bool IsLetter(string text) => text.Contains('=');

        static bool IsRow(string text) => char.IsDigit(text[0]);
    }

    private void Read(IEnumerable<(int No, string Text)> lines, Action<string> read)
    {
        foreach (var (no, text) in lines)
        {
            try
            {
                read(text);
            }
            catch (FormatException exception)
            {
                _problems.Add(_file, no, exception.Message);
            }
        }
    }

    /// <summary>A word, and then items with commas between them.</summary>
    private void ReadItems(string text)
    {
        var word = text.Split(' ')[0];
        if (!_readers.TryGetValue(word, out var read))
        {
            throw new FormatException($"No line begins with '{word}'. Lines begin with {string.Join(", ", _readers.Keys)}.");
        }

        foreach (var part in text[word.Length..].Split(','))
        {
            StageItem.Read(part, item =>
            {
                read(item);
                return true;
            });
        }
    }

    /// <summary>For most players, and for those of the trials B and C: "20", "b 22", "c 18".</summary>
    private void ReadMoves(StageItem item)
    {
        if (item.TryWord("b"))
        {
            _stage.ActionCountLimitB = item.Number();
        }
        else if (item.TryWord("c"))
        {
            _stage.ActionCountLimitC = item.Number();
        }
        else
        {
            _stage.ActionCountLimit = item.Number();
        }
    }

    /// <summary>"red 20", "bomb medium 3", or "sealed" for as many as the stage holds.</summary>
    private void ReadGoal(StageItem item)
    {
        var goal = item.TryKind(out MatchingPuzzlePieceType color)
            ? new PuzzleGoalInfo { MatchingPieceType = color }
            : new PuzzleGoalInfo(item.Kind<PuzzleGoalType>());
        if (goal.GoalType == PuzzleGoalType.Bomb)
        {
            goal.BombType = item.Kind<PuzzleBombType>();
        }

        goal.Num = item.IsAtEnd ? 0 : item.Number();
        _stage.GoalSetting.AddInfo(goal);
    }

    /// <summary>"red", "blue 0.5", "obstacle 0.2 max 4".</summary>
    private void ReadFalling(StageItem item)
    {
        var kind = item.Kind<PuzzleSpwanPieceType>();
        Spawn.SpawnRatioSetting.InfoList.Add(new() { PieceType = kind, Ratio = item.IsAtEnd ? 1f : item.Weight() });
        ReadCap(item, kind);
    }

    /// <summary>"c10 red" for a cell that makes nothing else, "c10 not red" for one that makes everything else.</summary>
    private void ReadSpawn(StageItem item)
    {
        var position = item.Cell();
        var isExcepted = item.TryWord("not");
        var kind = item.IsAtEnd ? PuzzleUniqueSpawnType.NotUnique : item.Kind<PuzzleUniqueSpawnType>();
        Spawn.ChangeSpawnState(position, kind, isExcepted);
        if (PuzzlePieceUtility.UniqueSpawnTypeToSpawnType(kind, out var spawnKind))
        {
            ReadCap(item, spawnKind);
        }
    }

    /// <summary>"max 4". All kinds of an obstacle share one cap.</summary>
    private void ReadCap(StageItem item, PuzzleSpwanPieceType kind)
    {
        if (item.TryWord("max"))
        {
            PuzzlePieceUtility.ConvertSameSpwanTypeIfNeeded(ref kind);
            Spawn.MaxPopNumSetting.SetPieceMaxPopNum(kind, item.Number());
        }
    }

    /// <summary>"c1 g9": what falls into the first cell goes on below the second.</summary>
    private void ReadWarp(StageItem item)
    {
        var (entrance, exit) = (item.Cell(), item.Cell());
        if (_stage.SlotSetting.GetSlotInfo(entrance)?.SlotType != PuzzleSlotType.PassThrough
            || _stage.SlotSetting.GetSlotInfo(exit) is not { SlotType: PuzzleSlotType.PassThrough } exitInfo)
        {
            throw new FormatException("A warp leads from a ':' cell to a ':' cell.");
        }

        exitInfo.RelatedPosition = entrance;
        _stage.AddRemoveWarpSetting(entrance, exit);
    }

    /// <summary>"1.2" for how fast it fills, "beside 30" for how often in a hundred its eraser comes to lie beside another one.</summary>
    private void ReadGauge(StageItem item)
    {
        if (item.TryWord("beside"))
        {
            _stage.OneColorEraserNeighborProbability = item.Number(0, 100);
        }
        else
        {
            _stage.GaugeIncreaseRate = item.Weight();
        }
    }

    /// <summary>"sealed a1-i1": nothing puts one there. Said of suitcases and the place above a column, none falls in there.</summary>
    private void ReadNever(StageItem item)
    {
        List<Vector2Int>[] lists =
        [
            Spawn.UnableAppearOneColorEraserPositionList, Spawn.NotProductionSealedPiecePositionList,
            Spawn.NotProductionTransparentCoverPositionList, Spawn.UnableAppearFallingQuotaPiecePositionList,
        ];
        var list = lists[item.OneOf("onecoloreraser", "sealed", "transparentcover", "fallingquota")];
        foreach (var cell in item.Cells())
        {
            var isOnBoard = _stage.SlotSetting.GetSlotInfo(cell) is { } info && PuzzleSlotUtility.CanPassPiece(info.SlotType);
            Mark(list == lists[^1] && !isOnBoard ? Spawn.FallingQuotaPieceNotSpawnPositionList : list, [cell]);
        }
    }

    /// <summary>"a1-i1 max 4": where balloons come from, and how many are on the board at once.</summary>
    private void ReadRising(StageItem item)
    {
        Mark(Spawn.RisingPieceSpwanPositionList, item.Cells());
        Spawn.MaxPopNumSetting.RisingPieceMaxNum = ReadMax(item);
    }

    /// <summary>"smallbomb", "weakpiece2 0.5": what a surprise holds, and how often.</summary>
    private void ReadInclusion(StageItem item) => _stage.InclusionPieceContentsSetting.InfoList.Add(
        new() { ContentsType = item.Kind<PuzzleInclusionPieceContentsType>(), Ratio = item.IsAtEnd ? 1f : item.Weight() });

    private static int ReadMax(StageItem item)
    {
        item.OneOf("max");
        return item.Number(1, 99);
    }

    private static void Mark<T>(List<T> marks, List<T> more) => marks.AddRange([.. more.Except(marks)]);

    /// <summary>Adds what a stage need not say.</summary>
    private void Complete()
    {
        if (Spawn.SpawnRatioSetting.InfoList.Count == 0)
        {
            Spawn.SpawnRatioSetting = new PuzzlePieceSpawnRatioSetting();
        }

        if (_stage.InclusionPieceContentsSetting.InfoList is [] contents)
        {
            contents.Add(new PuzzleInclusionPieceContentsInfo());
        }

        _stage.SlotSetting.SortSetting();
        _stage.GoalSetting.Init(_stage);
        CountGoals();
        AddSpawnCells();
    }

    /// <summary>Those that no number stands after, and that do not count for themselves.</summary>
    private void CountGoals()
    {
        var supply = new StageSupply(_stage);
        foreach (var goal in _stage.GoalSetting.InfoList.Where(goal => goal.Num == 0))
        {
            goal.Num = goal.GoalType is PuzzleGoalType.BasicPiece or PuzzleGoalType.Bomb ? 0 : supply.Count(goal.GoalType);
        }
    }

    /// <summary>Puts a spawn cell above each column, unless a warp feeds it or the stage says what comes there.</summary>
    private void AddSpawnCells()
    {
        foreach (var column in _stage.SlotSetting.InfoList.Where(info => PuzzleSlotUtility.CanPassPiece(info.SlotType))
            .Select(info => info.Position).GroupBy(position => position.X))
        {
            var top = column.MaxBy(position => position.Y);
            var above = top with { Y = top.Y + 1 };
            if (!_stage.WarpSetting.ExistsExit(top)
                && !Spawn.UniqueSpawnInfoList.Exists(info => info.PositionList.Contains(above)))
            {
                Spawn.AddNotUniqueSpawnPositionIfneeded(above);
            }
        }
    }
}
