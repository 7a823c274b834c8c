/*
 * Keeps the fences of a stage as JSON data and lets them be looked up, added and removed by cell
 * or colour.
 */
using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>The condition-release areas of a stage.</summary>
public sealed class PuzzleConditionReleaseAreaSetting
{
    [JsonPropertyName("_infoList")] public List<PuzzleConditionReleaseAreaInfo> InfoList { get; init; } = [];

    public bool InRange(Vector2Int position) => InfoList.Exists(info => info.InRange(position));

    public bool ExistMatchingPieceType(MatchingPuzzlePieceType matchingPieceType) =>
        InfoList.Exists(info => info.TargetPieceType == matchingPieceType);

    /// <summary>Nothing happens when the corners stand the wrong way round.</summary>
    public void CreateNewInfo(Vector2Int min, Vector2Int max, MatchingPuzzlePieceType targetPieceType, int targetPieceNum)
    {
        // Both corners belong to the fence, so equal ones pass: (2,3) to (2,3) is a single cell.
        // Overlap with other entries is not checked.
        if (max.X >= min.X && max.Y >= min.Y)
        {
            InfoList.Add(new() { MinPosition = min, MaxPosition = max, TargetPieceType = targetPieceType, TargetPieceNum = targetPieceNum });
        }
    }

    /// <summary>
    /// Where fences overlap on the cell, all of them go.
    /// </summary>
    public void DeleteIfNeeded(Vector2Int position) => InfoList.RemoveAll(info => info.InRange(position));
}
