using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>The cells that start with a breeding floor.</summary>
public sealed class PuzzleFloorSettingSet
{
    [JsonPropertyName("_positionList")] public List<Vector2Int> PositionList { get; init; } = [];

    /// <param name="shouldAdd">Whether a floor that lies there already stays.</param>
    public void ChangeFloorSetting(Vector2Int position, bool shouldAdd)
    {
        if (!shouldAdd || !PositionList.Contains(position))
        {
            PositionList.Toggle(position);
        }
    }
}
