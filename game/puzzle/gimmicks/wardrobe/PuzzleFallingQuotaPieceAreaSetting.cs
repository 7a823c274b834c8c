using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>The falling-quota areas of a stage.</summary>
public sealed class PuzzleFallingQuotaPieceAreaSetting
{
    [JsonPropertyName("_areaInfos")] public List<PuzzleFallingQuotaPieceAreaInfo> AreaInfos { get; init; } = [];

    public bool IsContains(Vector2Int position) => AreaInfos.Exists(info =>
        position.X - info.Position.X is 0 or 1 && position.Y - info.Position.Y is 0 or 1);

    /// <summary>Puts an area on the board, or takes away those that stand in its place.</summary>
    public void ChangeInfo(Vector2Int position, int progress, PuzzleSlotSetting slotSetting)
    {
        var positions = CellBlock.Square(position);
        if (AreaInfos.RemoveAll(info => CellBlock.IsOverlapped(CellBlock.Square(info.Position), positions)) == 0)
        {
            AreaInfos.Add(new() { Position = position, Progress = progress });
            slotSetting.Clear(positions);
        }
    }
}
