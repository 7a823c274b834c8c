namespace Brindlecourt;

/// <summary>The connection areas of a stage.</summary>
public sealed class PuzzleConnectionAreaSetting
{
    private List<PuzzleConnectionAreaInfo> _areaInfos = [];

    public List<PuzzleConnectionAreaInfo> AreaInfos => _areaInfos;
}
