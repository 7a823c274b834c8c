using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>
/// The weights by which new pieces are drawn, and by which every random colour of the stage is drawn. Where a kind is listed
/// twice, its later weight counts.
/// </summary>
public sealed class PuzzlePieceSpawnRatioSetting
{
    private IPuzzleSpawnGoals? _goalPresenter;

    /// <summary>At first the six colours, each as often as the others.</summary>
    [JsonPropertyName("_infoList")] public List<PuzzlePieceSpawnRatioInfo> InfoList { get; init; } =
    [
        .. PuzzlePieceMaxPopNumSetting.IGNORE_PIECE_TYPE_LIST.Select(kind => new PuzzlePieceSpawnRatioInfo { PieceType = kind }),
    ];

    /// <summary>How many more pieces of a kind may come now; none when the answer is below 1.</summary>
    /// <param name="maxPopNum">How many of them the stage allows at once.</param>
    public static int GetMaxSpawnNum(
        IPuzzleSpawnBoard stage,
        IPuzzleSpawnGoals? goalPresenter,
        PuzzlePieceMaxPopNumSetting maxPopNumSetting,
        int maxPopNum,
        PuzzlePieceType pieceType)
    {
        if (goalPresenter != null && maxPopNumSetting.ShouldConsiderGoalNum(pieceType))
        {
            var goalNum = goalPresenter.GetGoalNum(PuzzlePieceUtility.PieceTypeToGoalType(pieceType));
            if (goalNum >= 0)
            {
                maxPopNum = Math.Min(maxPopNum, goalNum - stage.CountFlyingPieces(pieceType));
            }
        }

        return maxPopNum - stage.CountPieces(pieceType);
    }

    public void SetGoalPresenter(IPuzzleSpawnGoals goalPresenter) => _goalPresenter = goalPresenter;

    /// <summary>The weight of each colour that may be drawn, in the order of the table.</summary>
    /// <param name="targetPieceTypeList">The only colours wanted; none or an empty list for all.</param>
    public Dictionary<MatchingPuzzlePieceType, float> GetMatchingPieceTypeRatioDict(
        List<MatchingPuzzlePieceType>? targetPieceTypeList)
    {
        var ratios = new Dictionary<MatchingPuzzlePieceType, float>();
        foreach (var info in InfoList.Where(info => PuzzlePieceUtility.IsBasicSpwanPieceType(info.PieceType)))
        {
            var color = PuzzlePieceUtility.SpwanPieceTypeToMatchingPieceType(info.PieceType);
            if (targetPieceTypeList is null or [] || targetPieceTypeList.Contains(color))
            {
                ratios[color] = info.Ratio;
            }
        }

        return ratios;
    }

    public MatchingPuzzlePieceType GetMatchingPieceTypeAtRandom() => GetMatchingPieceTypeAtRandom(null);

    /// <summary>
    /// A colour out of the list by the weights. Where the table has none of them any of its colours does, else any at all.
    /// </summary>
    public MatchingPuzzlePieceType GetMatchingPieceTypeAtRandom(List<MatchingPuzzlePieceType>? targetPieceTypeList)
    {
        var ratios = GetMatchingPieceTypeRatioDict(targetPieceTypeList);
        if (ratios.Count == 0)
        {
            ratios = GetMatchingPieceTypeRatioDict(null);
        }

        return ratios.Count > 0
            ? ProbabilityCalculator.DetermineFromDict(ratios)
            : (MatchingPuzzlePieceType)Chance.Range(0, PuzzlePieceMaxPopNumSetting.IGNORE_PIECE_TYPE_LIST.Count);
    }

    /// <summary>The next piece to fall in at a spawn cell.</summary>
    /// <param name="ignoreType">A kind to leave out together with its variants; None for nothing.</param>
    public PuzzlePieceInfo GetNewPieceInfo(
        IPuzzleSpawnBoard stage, Vector2Int spawnPosition, PuzzlePieceSpawnSetting spawnSetting, PuzzleSpwanPieceType ignoreType)
    {
        var spawnType = GetNewSpawnPieceType(stage, spawnPosition, spawnSetting, ignoreType);
        var pieceType = PuzzlePieceUtility.SpwanPieceTypeToPieceType(spawnType);
        return pieceType switch
        {
            PuzzlePieceType.BasicPiece or PuzzlePieceType.None =>
                new PuzzlePieceInfo(PuzzlePieceUtility.SpwanPieceTypeToMatchingPieceType(spawnType)),
            PuzzlePieceType.InterferenceGoalBasicPiece =>
                GetNewMatchingPieceInfo(pieceType, _goalPresenter?.OriginalGoalSetting.GetMatchingPieceTypeList()),
            _ when PuzzlePieceUtility.IsMatchingPieceType(pieceType) => GetNewMatchingPieceInfo(pieceType, null),
            _ => new PuzzlePieceInfo(pieceType, PuzzlePieceUtility.SpwanPieceTypeToEnduranceValue(spawnType)),
        };
    }

    public PuzzleSpwanPieceType GetNewSpawnPieceType(
        IPuzzleSpawnBoard stage, Vector2Int spawnPosition, PuzzlePieceSpawnSetting spawnSetting, PuzzleSpwanPieceType ignoreType)
    {
        var ratios = new Dictionary<PuzzleSpwanPieceType, float>();
        foreach (var info in InfoList)
        {
            if (!PuzzlePieceUtility.IsSameSpawnType(info.PieceType, ignoreType)
                && CanSpawn(stage, spawnPosition, spawnSetting, info.PieceType))
            {
                ratios[info.PieceType] = info.Ratio;
            }
        }

        return ratios.Count > 0
            ? ProbabilityCalculator.DetermineFromDict(ratios)
            : PuzzlePieceUtility.MatchingPieceTypeToSpwanPieceType(GetMatchingPieceTypeAtRandom());
    }

    public PuzzlePieceInfo GetNewMatchingPieceInfo(
        PuzzlePieceType pieceType, List<MatchingPuzzlePieceType>? targetPieceTypeList) =>
        new(pieceType, GetMatchingPieceTypeAtRandom(targetPieceTypeList));

    /// <summary>Whether a kind may fall in at that cell now.</summary>
    public bool CanSpawn(
        IPuzzleSpawnBoard stage,
        Vector2Int spawnPosition,
        PuzzlePieceSpawnSetting spawnSetting,
        PuzzleSpwanPieceType spwanPieceType)
    {
        if (spwanPieceType == PuzzleSpwanPieceType.FallingQuotaPiece
            && spawnSetting.FallingQuotaPieceNotSpawnPositionList.Contains(spawnPosition))
        {
            return false;
        }

        var caps = spawnSetting.MaxPopNumSetting;
        return PuzzlePieceUtility.IsBasicSpwanPieceType(spwanPieceType)
            || GetMaxSpawnNum(
                stage,
                _goalPresenter,
                caps,
                caps.GetPieceMaxPopNum(spwanPieceType),
                PuzzlePieceUtility.SpwanPieceTypeToPieceType(spwanPieceType)) > 0;
    }
}
