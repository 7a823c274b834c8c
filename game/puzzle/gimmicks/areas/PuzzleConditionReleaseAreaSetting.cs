/*
 * Answers whether a cell lies in at least one of the listed areas; an empty list, the default,
 * contains none.
 */
using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>The condition-release areas of a stage.</summary>
public sealed class PuzzleConditionReleaseAreaSetting
{
    [JsonPropertyName("_infoList")] public List<PuzzleConditionReleaseAreaInfo> InfoList { get; init; } = [];

    public bool InRange(Vector2Int position) => InfoList.Exists(info => info.InRange(position));
}
