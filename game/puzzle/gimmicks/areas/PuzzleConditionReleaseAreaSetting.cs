namespace Brindlecourt;

/// <summary>The condition-release areas of a stage.</summary>
public sealed class PuzzleConditionReleaseAreaSetting
{
    private List<PuzzleConditionReleaseAreaInfo> _infoList = [];

    public List<PuzzleConditionReleaseAreaInfo> InfoList => _infoList;

    public bool InRange(Vector2Int position) => _infoList.Exists(info => info.InRange(position));
}
