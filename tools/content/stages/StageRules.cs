/*
 * Tests a finished stage setting and yields one sentence of advice for each rule it breaks. Check
 * goes from the goals over the supply, the gimmicks, the caps and the refill to the hidden things,
 * and ends with a trial colouring. It builds one StageSupply, which CheckGimmicks shares, and one
 * StageRefill. CheckColors stands apart and has to be called separately. Both are lazy: nothing is
 * tested until the result is enumerated.
 */
namespace Brindlecourt.Content;

/// <summary>What a stage needs so that it can be started and won.</summary>
internal static partial class StageRules
{
    /// <summary>
    /// Compared with the colours whose ratio is above 0, so a colour listed with 0 does not help.
    /// </summary>
    private const int LeastColors = 4;

    /// <summary>What waits for a colour that never falls in.</summary>
    public static IEnumerable<string> CheckColors(PuzzleStageSetting stage)
    {
        // The wanted pairs are compared by value after Distinct: two timelimits in the same
        // missing colour give one sentence, a timelimit and a goal give two.
        var falling = GetFallingColors(stage);
        return GetWantedColors(stage).Distinct().Where(wanted => !falling.Contains(wanted.Color))
            .Select(static wanted => $"{wanted.Thing} asks for {wanted.Color}, but none falls in.");
    }

    /// <summary>What else is wrong and how to put it right; nothing for a good stage.</summary>
    public static IEnumerable<string> Check(PuzzleStageSetting stage)
    {
        var goals = stage.GoalSetting.InfoList;
        // The number is not part of the key. Red 20 and red 5 are the same goal twice, which
        // leaves 1 distinct goal of 2 and is reported.
        if (goals.Count is < 1 or > PuzzleBalanceValue.GOAL_NUM_MAX
            || goals.DistinctBy(goal => (goal.GoalType, goal.MatchingPieceType, goal.BombType)).Count() < goals.Count)
        {
            yield return $"A stage has one to {PuzzleBalanceValue.GOAL_NUM_MAX} goals, no two the same: goals red 20, blue 15";
        }

        foreach (var goal in goals.Where(goal => goal.IsAchieved()))
        {
            yield return $"The goal {goal.GoalType} asks for nothing. Write a number after it, or put some onto the board.";
        }

        var spawn = stage.PieceSpawnSetting;
        if (GetFallingColors(stage).Count < LeastColors)
        {
            yield return $"With fewer than {LeastColors} colours a board clears itself: falling red, blue, green, yellow";
        }

        var supply = new StageSupply(stage);
        // A goal of 12 with 8 on the board is reported unless more keep coming; a goal of 8
        // passes, since only a larger number is too much.
        foreach (var goal in goals.Where(goal => goal.Num > supply.Count(goal.GoalType) && !supply.IsEndless(goal.GoalType)))
        {
            yield return $"The goal asks for {goal.Num} {goal.GoalType}, but there are {supply.Count(goal.GoalType)} and none falls in.";
        }

        foreach (var advice in CheckGimmicks(stage, supply))
        {
            yield return advice;
        }

        var caps = spawn.MaxPopNumSetting;
        foreach (var info in spawn.SpawnRatioSetting.InfoList.Where(info => caps.GetPieceMaxPopNum(info.PieceType) < 1))
        {
            yield return $"{info.PieceType} never falls in without a cap: falling {info.PieceType} {info.Ratio} max 4";
        }

        // Excepted entries are skipped, and so are types that have no spawn type, because there is
        // no cap to look up for them.
        foreach (var info in spawn.UniqueSpawnInfoList.Where(info => !info.IsExcepted
            && PuzzlePieceUtility.UniqueSpawnTypeToSpawnType(info.UniqueSpawnType, out var kind) && caps.GetPieceMaxPopNum(kind) < 1))
        {
            yield return $"{info.UniqueSpawnType} never falls in without a cap: spawn c9 {info.UniqueSpawnType} max 4";
        }

        if (stage.ActionCountLimit < 1)
        {
            yield return "The player needs moves: moves 20";
        }

        // FindDryCells fills the set of reached cells, while IsTakenForGood reads only the stage.
        // The same object can therefore serve the floors below.
        var refill = new StageRefill(stage);
        if (refill.FindDryCells() is { Count: > 0 } dryCells)
        {
            yield return $"Nothing ever falls into {StageItem.Names(dryCells)}. Open a way from above.";
        }

        var hidden = stage.HiddenSetting;
        if (hidden.HiddenObjectSettingList.Concat(hidden.HiddenSniperObjectSettingList).SelectMany(static thing => thing.GetFloorPositionList())
            .Concat(stage.BreedingFloorSetting.PositionList).Where(refill.IsTakenForGood).ToList() is { Count: > 0 } coveredFloors)
        {
            yield return $"Nobody ever reaches the floor at {StageItem.Names(coveredFloors)}: what stands on it never leaves its cell.";
        }

        if (!hidden.IsCompletelyHidden())
        {
            yield return "Something hidden can be seen. Every cell over a hiddenobject needs a floor: F = hiddenfloor 2 + ?";
        }

        if (!hidden.ExistsObjectUnderArea() || hidden.ExistsFloorUnderArea() || hidden.IsDuplicateObjectUnderArea())
        {
            yield return "Below a hiddenobjectarea, and two cells around it, lies a hiddenobject of its own and no floor yet.";
        }

        if (!stage.IsValid())
        {
            yield return stage.CheckUnfinishedGimmick();
        }

        // The random colours are settled on a clone, so that the stage itself keeps them open. The
        // result hangs on chance, which is why StagesStep seeds it before reading.
        var start = PuzzleStageSetting.Clone(stage);
        RandomMatchingPieceDeterminer.Determine(start);
        if (!RandomMatchingPieceDeterminer.ExistMovablePiece(start))
        {
            yield return "Nothing on the board can be moved, whatever the colours.";
        }
    }

    private static List<MatchingPuzzlePieceType> GetFallingColors(PuzzleStageSetting stage) =>
        [.. stage.PieceSpawnSetting.SpawnRatioSetting.GetMatchingPieceTypeRatioDict(null)
            .Where(static color => color.Value > 0f).Select(static color => color.Key)];
}
