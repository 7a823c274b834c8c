using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>The connection areas of a stage.</summary>
public sealed class PuzzleConnectionAreaSetting
{
    [JsonPropertyName("_areaInfos")] public List<PuzzleConnectionAreaInfo> AreaInfos { get; init; } = [];

    /// <summary>Takes a cell out of its chain, or adds it to the first chain that ends beside it, or else begins a new one there.</summary>
    public void ChangeInfo(Vector2Int position, PuzzleSlotSetting slotSetting)
    {
        if (AreaInfos.Exists(info => info.Positions.Remove(position)))
        {
            AreaInfos.RemoveAll(info => info.Positions.Count == 0);
            return;
        }

        slotSetting.Clear([position]);
        if (AreaInfos.Find(info => info.IsAdjacent(position)) is { } chain)
        {
            chain.Positions.Add(position);
        }
        else
        {
            AreaInfos.Add(new() { Positions = [position] });
        }
    }
}
