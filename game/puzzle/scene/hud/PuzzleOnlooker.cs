namespace Brindlecourt;

/// <summary>The butler looks over the upper left edge of the board, wherever that is.</summary>
public sealed class PuzzleOnlooker : Behaviour
{
    /// <param name="stage">Its rim hides where he is cut off, so he stands behind the highest edge that is two cells wide.</param>
    public void Init(PuzzleStage stage)
    {
        var cells = stage.Setting.SlotSetting.InfoList
            .Where(static info => info.SlotType != PuzzleSlotType.NotPut)
            .Select(static info => info.Position)
            .ToHashSet();
        var edge = cells.Where(cell => !cells.Contains(cell with { Y = cell.Y + 1 }))
            .OrderByDescending(static cell => cell.Y).ThenBy(static cell => cell.X).ToList();
        var place = edge.Where(cell => edge.Contains(cell with { X = cell.X + 1 })).DefaultIfEmpty(edge[0]).First();
        Object.Position = stage.SlotSet.SlotPositionToWorldPosition(place) + new Vector2(PuzzleSizeConfig.SLOT / 2f);
    }
}
