using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>The hidden-object areas of a stage.</summary>
public sealed class PuzzleHiddenObjectAreaSetting
{
    [JsonPropertyName("_infoList")] public List<PuzzleHiddenObjectAreaInfo> InfoList { get; init; } = [];

    /// <summary>Puts an area on the board, or takes away those that stand in its place.</summary>
    /// <returns>The new area, if there is one.</returns>
    public PuzzleHiddenObjectAreaInfo? ChangeInfo(Vector2Int position, int progress)
    {
        var area = new PuzzleHiddenObjectAreaInfo { Position = position, Progress = progress };
        if (InfoList.RemoveAll(info => CellBlock.IsOverlapped(info.GetTargetSlotPositionList(), area.GetTargetSlotPositionList())) > 0)
        {
            return null;
        }

        InfoList.Add(area);
        return area;
    }
}
