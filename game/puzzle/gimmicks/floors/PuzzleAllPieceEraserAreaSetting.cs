/*
 * Holds the boxes of a stage as read from JSON, and finds a cell inside when one box contains it.
 */
using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>The all-piece-eraser areas of a stage.</summary>
public sealed class PuzzleAllPieceEraserAreaSetting
{
    [JsonPropertyName("_infoList")] public List<PuzzleAllPieceEraserAreaInfo> InfoList { get; init; } = [];

    public bool InRange(Vector2Int position) => InfoList.Exists(info => info.InRange(position));
}
