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
        _readers = new()
        {
            ["moves"] = ReadMoves,
            ["goals"] = ReadGoal,
            ["falling"] = ReadFalling,
            ["difficulty"] = item => _stage.DifficultyType = item.Kind<PuzzleDifficultyType>(),
            ["gauge"] = item => _stage.GaugeIncreaseRate = item.Weight(),
            ["still"] = item => _stage.SlotSetting.ChangeNotShufflePositionState(item.Cell()),
            ["spawn"] = ReadSpawn,
            ["wall"] = item => _stage.ChangeMoatState(item.Cell(), item.Kind<DirectionType>()),
            ["warp"] = ReadWarp,
            ["hiddenobject"] = ReadHiddenObject,
            ["hiddenobjectarea"] = ReadHiddenObjectArea,
        };
        Spawn.SpawnRatioSetting.InfoList.Clear();
    }

    private PuzzlePieceSpawnSetting Spawn => _stage.PieceSpawnSetting;

    private PuzzleHiddenSetting Hidden => _stage.HiddenSetting;

    /// <summary>None when something is wrong with it.</summary>
    public static PuzzleStageSetting? Read(string file, Problems problems)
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

    /// <summary>"red", "blue 0.5", "obstacle 0.2 max 4". All kinds of an obstacle share one cap.</summary>
    private void ReadFalling(StageItem item)
    {
        var kind = item.Kind<PuzzleSpwanPieceType>();
        Spawn.SpawnRatioSetting.InfoList.Add(new() { PieceType = kind, Ratio = item.IsAtEnd ? 1f : item.Weight() });
        if (item.TryWord("max"))
        {
            PuzzlePieceUtility.ConvertSameSpwanTypeIfNeeded(ref kind);
            Spawn.MaxPopNumSetting.SetPieceMaxPopNum(kind, item.Number());
        }
    }

    /// <summary>"c10 red" for a cell that makes nothing else, "c10 not red" for one that makes everything else.</summary>
    private void ReadSpawn(StageItem item)
    {
        var position = item.Cell();
        var isExcepted = item.TryWord("not");
        var kind = item.IsAtEnd ? PuzzleUniqueSpawnType.NotUnique : item.Kind<PuzzleUniqueSpawnType>();
        Spawn.ChangeSpawnState(position, kind, isExcepted);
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

    /// <summary>"c4 top 2x4": a thing of that size begins in the cell, and its long side runs up.</summary>
    private void ReadHiddenObject(StageItem item) => Hidden.HiddenObjectSettingList.Add(new()
    {
        Position = item.Cell(),
        DirectionType = item.Kind<DirectionType>(),
        SizeNo = item.OneOf("1x2", "2x4", "3x5"),
    });

    /// <summary>"c4 2": a trunk that starts at its second step. Below it the cells are empty.</summary>
    private void ReadHiddenObjectArea(StageItem item)
    {
        var area = new PuzzleHiddenObjectAreaInfo { Position = item.Cell(), Progress = item.IsAtEnd ? 1 : item.Number(1, 3) };
        Hidden.HiddenObjectAreaSetting.InfoList.Add(area);
        area.GetTargetSlotPositionList().ForEach(cell => _stage.GetPieceInfoSet(cell).Init(new PuzzlePieceInfo(PuzzlePieceType.None)));
    }

    /// <summary>Adds what a stage need not say.</summary>
    private void Complete()
    {
        if (Spawn.SpawnRatioSetting.InfoList.Count == 0)
        {
            Spawn.SpawnRatioSetting = new PuzzlePieceSpawnRatioSetting();
        }

        _stage.SlotSetting.SortSetting();
        _stage.GoalSetting.Init(_stage);
        CountGoals();
        AddSpawnCells();
    }

    /// <summary>Those that no number stands after, and that do not count for themselves.</summary>
    private void CountGoals()
    {
        foreach (var goal in _stage.GoalSetting.InfoList.Where(goal => goal.Num == 0))
        {
            goal.Num = goal.GoalType switch
            {
                PuzzleGoalType.HiddenObject => Hidden.HiddenObjectNum,
                PuzzleGoalType.BreedingFloor => _stage.BreedingFloorSetting.PositionList.Count,
                PuzzleGoalType.BasicPiece or PuzzleGoalType.Bomb => 0,
                _ => _stage.SlotSetting.GetPieceInfoList(PuzzlePieceUtility.GoalTypeToPieceType(goal.GoalType)).Count,
            };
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
