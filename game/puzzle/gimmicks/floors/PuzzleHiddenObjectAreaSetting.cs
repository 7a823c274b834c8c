namespace Brindlecourt;

/// <summary>The hidden-object areas of a stage.</summary>
public sealed class PuzzleHiddenObjectAreaSetting
{
    private List<PuzzleHiddenObjectAreaInfo> _infoList = [];

    public List<PuzzleHiddenObjectAreaInfo> InfoList => _infoList;
}
