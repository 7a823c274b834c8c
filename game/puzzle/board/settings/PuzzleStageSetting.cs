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

    [JsonIgnore]
    private int _stageNo = -1;

    private PuzzleDifficultyType _difficultyType;
    private PuzzleSlotSetting _slotSetting;
    private PuzzleMoatSetting _moatSetting = new();
    private PuzzleWarpSetting _warpSetting = new();
    private PuzzleConditionReleaseAreaSetting _conditionReleaseAreaSetting = new();
    private PuzzleAllPieceEraserAreaSetting _allPieceEraserAreaSetting = new();
    private PuzzleFallingQuotaPieceAreaSetting _fallingQuotaPieceAreaSetting = new();
    private PuzzleConnectionAreaSetting _connectionAreaSetting = new();
    private PuzzlePieceSpawnSetting pieceSpawnSetting = new(); // without an underscore in the documents
    private PuzzleInclusionPieceContentsSetting _inclusionPieceContentsSetting = new();
    private PuzzleHiddenSetting _hiddenSetting = new();
    private PuzzleFloorSettingSet _breedingFloorSetting = new();
    private PuzzleSealedPieceProductionAreaSetting _sealedPieceProductionAreaSetting = new();
    private PuzzleTransparentCoverProductionAreaSetting _transparentCoverProductionAreaSetting = new();
    private int _actionCountLimit = 20;
    private int _actionCountLimitB;
    private int _actionCountLimitC;
    private float _gaugeIncreaseRate = 1f;
    private float _oneColorEraserNeighborProbability;
    private PuzzleGoalSetting _goalSetting = new();

    public PuzzleStageSetting()
        : this(null)
    {
    }

    /// <summary>A stage of random pieces; with a list, only its cells exist. <see cref="Init"/> completes it.</summary>
    public PuzzleStageSetting(IReadOnlyCollection<Vector2Int>? positionList) => _slotSetting = new PuzzleSlotSetting(positionList);

    /// <summary>Set from the name of the document, which does not hold it.</summary>
    public int StageNo { get => _stageNo; set => _stageNo = value; }

    public string Name => PuzzleStageSettingUtility.GetStageSettingName(_stageNo);

    public PuzzleDifficultyType DifficultyType { get => _difficultyType; set => _difficultyType = value; }

    public PuzzleSlotSetting SlotSetting => _slotSetting;

    public PuzzleMoatSetting MoatSetting => _moatSetting;

    public PuzzleWarpSetting WarpSetting => _warpSetting;

    public PuzzleConditionReleaseAreaSetting ConditionReleaseAreaSetting => _conditionReleaseAreaSetting;

    public PuzzleAllPieceEraserAreaSetting AllPieceEraserAreaSetting => _allPieceEraserAreaSetting;

    public PuzzleFallingQuotaPieceAreaSetting FallingQuotaPieceAreaSetting => _fallingQuotaPieceAreaSetting;

    public PuzzleConnectionAreaSetting ConnectionAreaSetting => _connectionAreaSetting;

    public PuzzlePieceSpawnSetting PieceSpawnSetting => pieceSpawnSetting;

    public PuzzleInclusionPieceContentsSetting InclusionPieceContentsSetting => _inclusionPieceContentsSetting;

    public PuzzleHiddenSetting HiddenSetting => _hiddenSetting;

    public PuzzleFloorSettingSet BreedingFloorSetting => _breedingFloorSetting;

    public PuzzleSealedPieceProductionAreaSetting SealedPieceProductionAreaSetting => _sealedPieceProductionAreaSetting;

    public PuzzleTransparentCoverProductionAreaSetting TransparentCoverProductionAreaSetting => _transparentCoverProductionAreaSetting;

    /// <summary>The moves for most players; the tests B and C may give others. <see cref="GetActionCount"/> chooses.</summary>
    public int ActionCountLimit { get => _actionCountLimit; set => _actionCountLimit = value; }

    public int ActionCountLimitB { get => _actionCountLimitB; set => _actionCountLimitB = value; }

    public int ActionCountLimitC { get => _actionCountLimitC; set => _actionCountLimitC = value; }

    /// <summary>How fast bombs fill the eraser gauge in this stage.</summary>
    public float GaugeIncreaseRate { get => _gaugeIncreaseRate; set => _gaugeIncreaseRate = value; }

    /// <summary>The chance in percent that the gauge puts its eraser beside another one.</summary>
    public float OneColorEraserNeighborProbability
    {
        get => _oneColorEraserNeighborProbability;
        set => _oneColorEraserNeighborProbability = value;
    }

    public PuzzleGoalSetting GoalSetting => _goalSetting;

    /// <summary>None for an empty document.</summary>
    /// <exception cref="JsonException">The text is no stage.</exception>
    public static PuzzleStageSetting? FromJson(string name, string json)
    {
        if (string.IsNullOrEmpty(json))
        {
            return null;
        }

        var setting = StageJson.Read<PuzzleStageSetting>(json);
        setting._stageNo = PuzzleStageSettingUtility.StageSettingNameToNo(name);
        return setting;
    }

    public static PuzzleStageSetting Clone(PuzzleStageSetting setting)
    {
        var clone = StageJson.Read<PuzzleStageSetting>(StageJson.Write(setting));
        clone._stageNo = setting._stageNo;
        return clone;
    }

    /// <summary>Where the lowest left cell lies from the middle of a full board.</summary>
    public static Vector2 GetZeroPosition() =>
        new Vector2(PuzzleSizeConfig.STAGE_SIZE_X - 1, PuzzleSizeConfig.STAGE_SIZE_Y - 1) * (-0.5f * PuzzleSizeConfig.SLOT);

    /// <summary>How far the board is moved so that the cells in use stand in the middle.</summary>
    public Vector2 GetCenterPosition()
    {
        var positions = _slotSetting.InfoList.Where(info => info.SlotType != PuzzleSlotType.NotPut).Select(info => info.Position).ToList();
        return positions.Count == 0 ? Vector2.Zero : new Vector2(
            PuzzleSizeConfig.STAGE_SIZE_X - positions.Min(position => position.X) - positions.Max(position => position.X) - 1,
            PuzzleSizeConfig.STAGE_SIZE_Y - positions.Min(position => position.Y) - positions.Max(position => position.Y) - 1)
            * (0.5f * PuzzleSizeConfig.SLOT);
    }

    /// <summary>The player's moves in this stage.</summary>
    public int GetActionCount()
    {
        var testData = UserDataAccessorManager.ABTestDataAccessor;
        return PuzzleStageSettingUtility.IsExtraStage() ? _actionCountLimit
            : _actionCountLimitB > 0 && testData.IsTestEnabled(ABTestType.PuzzleDifficultyB) ? _actionCountLimitB
            : _actionCountLimitC > 0 && testData.IsTestEnabled(ABTestType.PuzzleDifficultyC) ? _actionCountLimitC
            : _actionCountLimit;
    }

    /// <summary>Gives a new stage its spawn cells, one above each column if none are named, and a first goal.</summary>
    public void Init(IEnumerable<Vector2Int>? spawnPositionList)
    {
        spawnPositionList ??= Enumerable.Range(0, PuzzleSizeConfig.STAGE_SIZE_X).Select(x => new Vector2Int(x, PuzzleSizeConfig.STAGE_SIZE_Y));
        foreach (var position in spawnPositionList)
        {
            pieceSpawnSetting.AddNotUniqueSpawnPositionIfneeded(position);
        }

        _goalSetting = new PuzzleGoalSetting(new PuzzleGoalInfo { MatchingPieceType = MatchingPuzzlePieceType.Red, Num = FirstGoalNum });
    }

    public bool IsValid() => CheckUnfinishedGimmick().Length == 0;

    /// <summary>What keeps the stage from being played, a line for each reason; empty when nothing does.</summary>
    public string CheckUnfinishedGimmick()
    {
        var reasons = new List<string>();
        foreach (var slotInfo in _slotSetting.InfoList)
        {
            AddIfUnknown(slotInfo.SlotType);
            slotInfo.PieceInfoSet.InfoList.ForEach(info => AddIfUnknown(info.PieceType));
        }

        reasons.AddRange(_slotSetting.InfoList.SelectMany(slotInfo => slotInfo.PieceInfoSet.InfoList)
            .Where(info => PuzzlePieceUtility.IsUnfinishedPieceType(info.PieceType))
            .Select(info => $"未完成のピース({info.PieceType})が設置されています"));
        reasons.AddRange(pieceSpawnSetting.SpawnRatioSetting.InfoList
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
