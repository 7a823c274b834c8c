using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>The sealed-piece production areas of a stage.</summary>
public sealed class PuzzleSealedPieceProductionAreaSetting
{
    private const int SealsForEachHit = 3;

    [JsonPropertyName("_infoList")] public List<PuzzleSealedPieceProductionAreaInfo> InfoList { get; init; } = [];

    /// <summary>How many sealed pieces they will make in all.</summary>
    public int GetProduceCount() => InfoList.Sum(info => info.EnduranceValue) * SealsForEachHit;
}
