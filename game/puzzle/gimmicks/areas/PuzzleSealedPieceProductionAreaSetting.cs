namespace Brindlecourt;

/// <summary>The sealed-piece production areas of a stage.</summary>
public sealed class PuzzleSealedPieceProductionAreaSetting
{
    private const int SealsForEachHit = 3;

    private List<PuzzleSealedPieceProductionAreaInfo> _infoList = [];

    public List<PuzzleSealedPieceProductionAreaInfo> InfoList => _infoList;

    /// <summary>How many sealed pieces they will make in all.</summary>
    public int GetProduceCount() => _infoList.Sum(info => info.EnduranceValue) * SealsForEachHit;
}
