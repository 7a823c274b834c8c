namespace Brindlecourt;

/// <summary>The transparent-cover production areas of a stage.</summary>
public sealed class PuzzleTransparentCoverProductionAreaSetting
{
    private List<PuzzleTransparentCoverProductionAreaInfo> _infoList = [];

    public List<PuzzleTransparentCoverProductionAreaInfo> InfoList => _infoList;
}
