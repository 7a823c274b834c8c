using System.Text.Json;
using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>
/// One stage: its cells, what starts and what falls into them, its goals and its moves. A stage in play counts its goals down
/// in its own copy.
/// </summary>
public sealed partial class PuzzleStageSetting
{
    private const int FirstGoalNum = 100;

    public PuzzleStageSetting()
        : this(null)
    {
    }

    /// <summary>A stage of random pieces; with a list, only its cells exist. <see cref="Init"/> completes it.</summary>
    public PuzzleStageSetting(IReadOnlyCollection<Vector2Int>? positionList) => SlotSetting = new PuzzleSlotSetting(positionList);

    /// <summary>Comes from the name of the document, which does not hold it.</summary>
    [JsonIgnore] public int StageNo { get; set; } = -1;

    public string Name => PuzzleStageSettingUtility.GetStageSettingName(StageNo);

    [JsonPropertyName("_difficultyType")] public PuzzleDifficultyType DifficultyType { get; set; }
    [JsonPropertyName("_slotSetting")] public PuzzleSlotSetting SlotSetting { get; init; }
    [JsonPropertyName("_moatSetting")] public PuzzleMoatSetting MoatSetting { get; init; } = new();
    [JsonPropertyName("_warpSetting")] public PuzzleWarpSetting WarpSetting { get; init; } = new();

    [JsonPropertyName("_conditionReleaseAreaSetting")]
    public PuzzleConditionReleaseAreaSetting ConditionReleaseAreaSetting { get; init; } = new();

    [JsonPropertyName("_allPieceEraserAreaSetting")]
    public PuzzleAllPieceEraserAreaSetting AllPieceEraserAreaSetting { get; init; } = new();

    [JsonPropertyName("_fallingQuotaPieceAreaSetting")]
    public PuzzleFallingQuotaPieceAreaSetting FallingQuotaPieceAreaSetting { get; init; } = new();

    [JsonPropertyName("_connectionAreaSetting")] public PuzzleConnectionAreaSetting ConnectionAreaSetting { get; init; } = new();
    [JsonPropertyName("pieceSpawnSetting")] public PuzzlePieceSpawnSetting PieceSpawnSetting { get; init; } = new();

    [JsonPropertyName("_inclusionPieceContentsSetting")]
    public PuzzleInclusionPieceContentsSetting InclusionPieceContentsSetting { get; init; } = new();

    [JsonPropertyName("_hiddenSetting")] public PuzzleHiddenSetting HiddenSetting { get; init; } = new();
    [JsonPropertyName("_breedingFloorSetting")] public PuzzleFloorSettingSet BreedingFloorSetting { get; init; } = new();

    [JsonPropertyName("_sealedPieceProductionAreaSetting")]
    public PuzzleSealedPieceProductionAreaSetting SealedPieceProductionAreaSetting { get; init; } = new();

    [JsonPropertyName("_transparentCoverProductionAreaSetting")]
    public PuzzleTransparentCoverProductionAreaSetting TransparentCoverProductionAreaSetting { get; init; } = new();

    /// <summary>The moves for most players; the trials B and C may give others. <see cref="GetActionCount"/> chooses.</summary>
    [JsonPropertyName("_actionCountLimit")] public int ActionCountLimit { get; set; } = 20;
    [JsonPropertyName("_actionCountLimitB")] public int ActionCountLimitB { get; set; }
    [JsonPropertyName("_actionCountLimitC")] public int ActionCountLimitC { get; set; }

    /// <summary>How fast bombs fill the eraser gauge in this stage.</summary>
    [JsonPropertyName("_gaugeIncreaseRate")] public float GaugeIncreaseRate { get; set; } = 1f;

    /// <summary>The chance in percent that the gauge puts its eraser beside another one.</summary>
    [JsonPropertyName("_oneColorEraserNeighborProbability")] public float OneColorEraserNeighborProbability { get; set; }
    [JsonInclude, JsonPropertyName("_goalSetting")] public PuzzleGoalSetting GoalSetting { get; private set; } = new();

    /// <summary>None for an empty document.</summary>
    /// <exception cref="JsonException">The text is no stage.</exception>
    public static PuzzleStageSetting? FromJson(string name, string json)
    {
        if (string.IsNullOrEmpty(json))
        {
            return null;
        }

        var setting = StageJson.Read<PuzzleStageSetting>(json);
        setting.StageNo = PuzzleStageSettingUtility.StageSettingNameToNo(name);
        return setting;
    }

    public static PuzzleStageSetting Clone(PuzzleStageSetting setting)
    {
        var clone = StageJson.Read<PuzzleStageSetting>(StageJson.Write(setting));
        clone.StageNo = setting.StageNo;
        return clone;
    }

    /// <summary>Where the lowest left cell lies from the middle of a full board.</summary>
    public static Vector2 GetZeroPosition() =>
        new Vector2(PuzzleSizeConfig.STAGE_SIZE_X - 1, PuzzleSizeConfig.STAGE_SIZE_Y - 1) * (-0.5f * PuzzleSizeConfig.SLOT);

    /// <summary>How far the board is moved so that the cells in use stand in the middle.</summary>
    public Vector2 GetCenterPosition()
    {
        var positions = SlotSetting.InfoList.Where(info => info.SlotType != PuzzleSlotType.NotPut)
            .Select(info => info.Position).ToList();
        return positions.Count == 0 ? Vector2.Zero : new Vector2(
            PuzzleSizeConfig.STAGE_SIZE_X - positions.Min(position => position.X) - positions.Max(position => position.X) - 1,
            PuzzleSizeConfig.STAGE_SIZE_Y - positions.Min(position => position.Y) - positions.Max(position => position.Y) - 1)
            * (0.5f * PuzzleSizeConfig.SLOT);
    }

    /// <summary>The player's moves in this stage.</summary>
    public int GetActionCount()
    {
        var testData = UserDataAccessorManager.ABTestDataAccessor;
        return PuzzleStageSettingUtility.IsExtraStage() ? ActionCountLimit
            : ActionCountLimitB > 0 && testData.IsTestEnabled(ABTestType.PuzzleDifficultyB) ? ActionCountLimitB
            : ActionCountLimitC > 0 && testData.IsTestEnabled(ABTestType.PuzzleDifficultyC) ? ActionCountLimitC
            : ActionCountLimit;
    }

    /// <summary>Gives a new stage its spawn cells, one above each column if none are named, and a first goal.</summary>
    public void Init(IEnumerable<Vector2Int>? spawnPositionList)
    {
        spawnPositionList ??= Enumerable.Range(0, PuzzleSizeConfig.STAGE_SIZE_X)
            .Select(x => new Vector2Int(x, PuzzleSizeConfig.STAGE_SIZE_Y));
        foreach (var position in spawnPositionList)
        {
            PieceSpawnSetting.AddNotUniqueSpawnPositionIfneeded(position);
        }

        GoalSetting = new PuzzleGoalSetting(
            new PuzzleGoalInfo { MatchingPieceType = MatchingPuzzlePieceType.Red, Num = FirstGoalNum });
    }

    public bool IsValid() =>
        SlotSetting.InfoList.Count > 0
        && SlotSetting.InfoList.TrueForAll(static slot =>
            slot.Position is { X: >= 0 and < PuzzleSizeConfig.STAGE_SIZE_X, Y: >= 0 and < PuzzleSizeConfig.STAGE_SIZE_Y })
        && PieceSpawnSetting.SpawnRatioSetting.InfoList.TrueForAll(static spawn => Enum.IsDefined(spawn.PieceType))
        && float.IsFinite(PieceSpawnSetting.SpawnRatioSetting.InfoList.Sum(static spawn => spawn.Ratio))
        && CheckUnfinishedGimmick().Length == 0;

    /// <summary>What keeps the stage from being played, a line for each reason; empty when nothing does.</summary>
    public string CheckUnfinishedGimmick()
    {
        var reasons = new List<string>();
        foreach (var slotInfo in SlotSetting.InfoList)
        {
            AddIfUnknown(slotInfo.SlotType);
            slotInfo.PieceInfoSet.InfoList.ForEach(info => AddIfUnknown(info.PieceType));
        }

        reasons.AddRange(SlotSetting.InfoList.SelectMany(slotInfo => slotInfo.PieceInfoSet.InfoList)
            .Where(info => PuzzlePieceUtility.IsUnfinishedPieceType(info.PieceType))
            .Select(info => $"未完成のピース({info.PieceType})が設置されています"));
        reasons.AddRange(PieceSpawnSetting.SpawnRatioSetting.InfoList
            .Where(info => PuzzlePieceUtility.IsUnfinishedPieceType(PuzzlePieceUtility.SpwanPieceTypeToPieceType(info.PieceType)))
            .Select(info => $"未完成のギミック({info.PieceType})がスポーンします"));
        reasons.AddRange(PuzzleEtcGimmickUtility.UNFINISHED_ETC_GIMMICK_TYPE_LIST
            .Where(gimmickType => PuzzleStageSettingUtility.ContainsEtcGimmick(this, gimmickType))
            .Select(gimmickType => $"未完成のギミック{gimmickType}が使われています"));
        return string.Join('\n', reasons.Distinct().Select(reason => $"{reason} ({Name})"));

        void AddIfUnknown<T>(T kind)
            where T : struct, Enum
        {
            if (!Enum.IsDefined(kind))
            {
                reasons.Add($"No.{kind}は{typeof(T).Name}に存在しません");
            }
        }
    }
}
