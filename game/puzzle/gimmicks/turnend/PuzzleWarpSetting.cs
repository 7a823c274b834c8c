namespace Brindlecourt;

/// <summary>The warps of a stage. A cell is the entrance of one warp at most, and the exit of one at most.</summary>
public sealed class PuzzleWarpSetting
{
    private List<PuzzleWarpInfo> _infoList = [];

    public IReadOnlyList<PuzzleWarpInfo> InfoList => _infoList;

    public PuzzleWarpInfo? GetInfoFromEntrance(Vector2Int entrancePosition) => _infoList.Find(info => info.EntrancePosition == entrancePosition);

    public PuzzleWarpInfo? GetInfoFromExit(Vector2Int exitPosition) => _infoList.Find(info => info.ExitPosition == exitPosition);

    public bool ExistsEntrance(Vector2Int position) => GetInfoFromEntrance(position) != null;

    public bool ExistsExit(Vector2Int position) => GetInfoFromExit(position) != null;

    /// <summary>Takes the place of the warps that used either cell in the same way.</summary>
    public void Add(Vector2Int entrancePosition, Vector2Int exitPosition)
    {
        RemoveFromEntranceIfNeeded(entrancePosition);
        RemoveFromExitNeeded(exitPosition);
        _infoList.Add(new PuzzleWarpInfo(entrancePosition, exitPosition));
    }

    public bool RemoveFromEntranceIfNeeded(Vector2Int entrancePosition) => RemoveIfNeeded(GetInfoFromEntrance(entrancePosition));

    public bool RemoveFromExitNeeded(Vector2Int exitPosition) => RemoveIfNeeded(GetInfoFromExit(exitPosition));

    private bool RemoveIfNeeded(PuzzleWarpInfo? targetInfo) => targetInfo != null && _infoList.Remove(targetInfo);
}
