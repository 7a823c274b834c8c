/*
 * Finds whether a cell is covered by one of the two-by-two falling-quota areas.
 */
using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>The falling-quota areas of a stage.</summary>
public sealed class PuzzleFallingQuotaPieceAreaSetting
{
    [JsonPropertyName("_areaInfos")] public List<PuzzleFallingQuotaPieceAreaInfo> AreaInfos { get; init; } = [];

    /// <summary>
    /// An area at (2, 3) covers X 2 to 3 and Y 3 to 4.
    /// </summary>
    public bool IsContains(Vector2Int position) => AreaInfos.Exists(info =>
        position.X - info.Position.X is 0 or 1 && position.Y - info.Position.Y is 0 or 1);
}
