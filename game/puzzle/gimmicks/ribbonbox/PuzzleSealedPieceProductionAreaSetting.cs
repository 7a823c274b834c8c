using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>The sealed-piece production areas of a stage.</summary>
public sealed class PuzzleSealedPieceProductionAreaSetting
{
    [JsonPropertyName("_infoList")] public List<PuzzleSealedPieceProductionAreaInfo> InfoList { get; init; } = [];

    /// <summary>How many sealed pieces they will make in all.</summary>
    public int GetProduceCount() => InfoList.Sum(info => info.EnduranceValue) * PuzzleSealedPieceProductionArea.PRODUCTION_COUNT_ONCE;

    /// <summary>Puts an area on the board, or takes away those that stand in its place.</summary>
    public void ChangeInfo(PuzzleSlotSetting slotSetting, Vector2Int position, int produceEnduranceValue, int enduranceValue)
    {
        var positions = CellBlock.Square(position);
        if (InfoList.RemoveAll(info => CellBlock.IsOverlapped(info.GetPositionList(), positions)) == 0)
        {
            InfoList.Add(new() { Position = position, EnduranceValue = enduranceValue, PieceEnduranceValue = produceEnduranceValue });
            slotSetting.Clear(positions);
        }
    }
}
