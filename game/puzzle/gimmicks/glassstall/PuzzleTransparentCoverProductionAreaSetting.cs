using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>The transparent-cover production areas of a stage.</summary>
public sealed class PuzzleTransparentCoverProductionAreaSetting
{
    [JsonPropertyName("_infoList")] public List<PuzzleTransparentCoverProductionAreaInfo> InfoList { get; init; } = [];

    /// <summary>Puts an area on the board, or takes away the one that stands there.</summary>
    public void ChangeInfo(PuzzleSlotSetting slotSetting, Vector2Int position)
    {
        if (InfoList.RemoveAll(info => info.Position == position) == 0)
        {
            InfoList.Add(new() { Position = position });
            slotSetting.Clear([position]);
        }
    }
}
