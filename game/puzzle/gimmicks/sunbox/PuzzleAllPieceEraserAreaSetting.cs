using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>The all-piece-eraser areas of a stage.</summary>
public sealed class PuzzleAllPieceEraserAreaSetting
{
    [JsonPropertyName("_infoList")] public List<PuzzleAllPieceEraserAreaInfo> InfoList { get; init; } = [];

    public bool InRange(Vector2Int position) => InfoList.Exists(info => info.InRange(position));

    /// <summary>Puts an area on the board, or takes away the first one that stands in its place.</summary>
    public void ChangeInfo(Vector2Int position, PuzzleAllPieceEraserArea.ColorsType colorsType)
    {
        if (InfoList.Find(info => CellBlock.Square(position).Exists(info.InRange)) is { } other)
        {
            InfoList.Remove(other);
        }
        else
        {
            InfoList.Add(new() { Position = position, ColorsType = colorsType });
        }
    }
}
