namespace Brindlecourt;

/// <summary>The butler looks over the upper left edge of the board, wherever that is.</summary>
public sealed class PuzzleOnlooker : Behaviour
{
    /// <param name="stage">Its rim hides where he is cut off.</param>
    public void Init(PuzzleStage stage)
    {
        var positions = stage.Setting.SlotSetting.InfoList
            .Where(static info => info.SlotType != PuzzleSlotType.NotPut)
            .Select(static info => info.Position)
            .ToList();
        var y = positions.Max(static position => position.Y);
        var x = positions.Where(position => position.Y == y).Min(static position => position.X);
        Object.Position = stage.SlotSet.SlotPositionToWorldPosition(new Vector2Int(x, y)) + new Vector2(PuzzleSizeConfig.SLOT / 2f);
    }
}
