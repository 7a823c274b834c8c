using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>What the inclusion pieces of a stage may hold.</summary>
public sealed class PuzzleInclusionPieceContentsSetting
{
    [JsonPropertyName("_infoList")]
    public List<PuzzleInclusionPieceContentsInfo> InfoList { get; init; } = [new()];

    /// <summary>By the weights; none when nothing is listed.</summary>
    public PuzzleInclusionPieceContentsInfo? GetInfoAtRandom() =>
        InfoList.Count == 0 ? null : ProbabilityCalculator.DetermineFromDict(InfoList.ToDictionary(info => info, info => info.Ratio));

    /// <summary>What one surprise leaves in its cell. Each colour in it is drawn by itself.</summary>
    public PuzzlePiece GetPieceAtRandom(PuzzleStageSetting stageSetting)
    {
        var ratioSetting = stageSetting.PieceSpawnSetting.SpawnRatioSetting;
        var info = GetInfoAtRandom() ?? new PuzzleInclusionPieceContentsInfo();
        var blockInfo = info.GetBlockPieceInfoIfNeeded(ratioSetting.GetMatchingPieceTypeAtRandom());

        // A dust sheet is never spread over nothing.
        var hasBasicPiece = info.IsContainsBasicPiece() || blockInfo?.PieceType == PuzzlePieceType.WeakFixedPiece;
        PuzzlePieceInfo?[] stack =
        [
            hasBasicPiece ? new PuzzlePieceInfo(ratioSetting.GetMatchingPieceTypeAtRandom()) : null,
            info.IsContainsOneColorEraser() ? new PuzzlePieceInfo(PuzzlePieceType.OneColorEraser) : null,
            info.GetBombInfoIfNeeded(),
            info.GetPieceInfoIfNeeded(stageSetting),
            blockInfo,
        ];
        var infoSet = new PuzzlePieceInfoSet();
        foreach (var pieceInfo in stack.OfType<PuzzlePieceInfo>())
        {
            infoSet.ChangeInfo(pieceInfo, shouldCheckSame: false);
        }

        return PuzzlePieceGenerator.Instance.GetPiece(infoSet)!;
    }
}
