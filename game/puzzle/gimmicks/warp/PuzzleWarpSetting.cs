using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>The warps of a stage. A cell is the entrance of one warp at most, and the exit of one at most.</summary>
public sealed class PuzzleWarpSetting
{
    [JsonPropertyName("_infoList")] public List<PuzzleWarpInfo> InfoList { get; init; } = [];

    public PuzzleWarpInfo? GetInfoFromEntrance(Vector2Int entrancePosition) =>
        InfoList.Find(info => info.EntrancePosition == entrancePosition);

    public PuzzleWarpInfo? GetInfoFromExit(Vector2Int exitPosition) => InfoList.Find(info => info.ExitPosition == exitPosition);

    public bool ExistsEntrance(Vector2Int position) => GetInfoFromEntrance(position) != null;

    public bool ExistsExit(Vector2Int position) => GetInfoFromExit(position) != null;

    /// <summary>Takes the place of the warps that used either cell in the same way.</summary>
    public void Add(Vector2Int entrancePosition, Vector2Int exitPosition)
    {
        RemoveFromEntranceIfNeeded(entrancePosition);
        RemoveFromExitNeeded(exitPosition);
        InfoList.Add(new PuzzleWarpInfo { EntrancePosition = entrancePosition, ExitPosition = exitPosition });
    }

    public bool RemoveFromEntranceIfNeeded(Vector2Int entrancePosition) => RemoveIfNeeded(GetInfoFromEntrance(entrancePosition));

    public bool RemoveFromExitNeeded(Vector2Int exitPosition) => RemoveIfNeeded(GetInfoFromExit(exitPosition));

    private bool RemoveIfNeeded(PuzzleWarpInfo? targetInfo) => targetInfo != null && InfoList.Remove(targetInfo);
}
