namespace Brindlecourt;

/// <summary>All areas that cover several cells of the board, one set for each kind.</summary>
public sealed class PuzzleAreaGimmick
{
    /// <summary>In place of a blast's id, for hits that no blast brings.</summary>
    public const int NO_BLAST = -1;

    private const string CONDITION_RELEASE_AREA_SET_PATH = "Prefab/Puzzle/Gimmick/PuzzleConditionReleaseAreaSet";

    /// <summary>Hits are offered in the order in which the sets were added.</summary>
    private readonly OrderedDictionary<PuzzleEtcGimmickType, IPuzzleAreaSet> _areaSetMap = [];

    /// <summary>None when the board has no fence.</summary>
    public PuzzleConditionReleaseAreaSet? ConditionReleaseAreaSet { get; private set; }

    /// <summary>None when the board has no scarf.</summary>
    public PuzzleConnectionAreaSet? ConnectionAreaSet { get; private set; }

    /// <summary>Puts the areas of a stage on its cells.</summary>
    public void Create(PuzzleStage stage, PuzzleStageSetting stageSetting)
    {
        if (stageSetting.ConditionReleaseAreaSetting.InfoList is { Count: > 0 } fences)
        {
            ConditionReleaseAreaSet = Templates.Make<PuzzleConditionReleaseAreaSet>(CONDITION_RELEASE_AREA_SET_PATH, stage.Object);
            ConditionReleaseAreaSet.Init(stage, fences);
            Add(PuzzleEtcGimmickType.ConditionReleaseArea, ConditionReleaseAreaSet);
        }

        if (stageSetting.AllPieceEraserAreaSetting is { InfoList.Count: > 0 } sunBoxes)
        {
            CreateSet<PuzzleAllPieceEraserAreaSet>(PuzzleEtcGimmickType.AllEraserArea, "AllPieceEraserAreaSet").Init(stage, sunBoxes);
        }

        if (stageSetting.FallingQuotaPieceAreaSetting.AreaInfos is { Count: > 0 } wardrobes)
        {
            CreateSet<PuzzleFallingQuotaPieceAreaSet>(PuzzleEtcGimmickType.FallingQuotaPieceArea, "FallingQuotaPieceAreaSet")
                .Init(stage, wardrobes);
        }

        if (stageSetting.ConnectionAreaSetting.AreaInfos is { Count: > 0 } scarves)
        {
            ConnectionAreaSet = CreateSet<PuzzleConnectionAreaSet>(PuzzleEtcGimmickType.ConnectionArea, "ConnectionAreaSet");
            ConnectionAreaSet.Init(stage, scarves);
        }

        if (stageSetting.SealedPieceProductionAreaSetting.InfoList is { Count: > 0 } ribbonBoxes)
        {
            CreateSet<PuzzleSealedPieceProductionAreaSet>(PuzzleEtcGimmickType.SealedPieceProductionArea, "SealedPieceProductionAreaSet")
                .Init(stage, ribbonBoxes);
        }

        if (stageSetting.TransparentCoverProductionAreaSetting.InfoList is { Count: > 0 } stalls)
        {
            CreateSet<PuzzleTransparentCoverProductionAreaSet>(
                PuzzleEtcGimmickType.TransparentCoverProductionArea, "TransparentCoverProductionAreaSet").Init(stage, stalls);
        }

        T CreateSet<T>(PuzzleEtcGimmickType etcGimmickType, string name)
            where T : Behaviour, IPuzzleAreaSet, new()
        {
            var areaSet = stage.Object.CreateChild<T>(name);
            Add(etcGimmickType, areaSet);
            return areaSet;
        }
    }

    /// <param name="action">Hears of each scarf that has gone.</param>
    public void SetUpdateGoalProgressAction(Action<PuzzleAreaGimmick> action) => ConnectionAreaSet?.Deleted += _ => action(this);

    public bool IsWorking()
    {
        foreach (var areaSet in _areaSetMap.Values)
        {
            if (areaSet.IsWorking)
            {
                return true;
            }
        }

        return false;
    }

    public void Add(PuzzleEtcGimmickType etcGimmickType, IPuzzleAreaSet areaSet) => _areaSetMap[etcGimmickType] = areaSet;

    /// <summary>Offers a hit on a cell to the areas; the first one that takes it keeps it.</summary>
    /// <param name="pieceInfo">What was matched beside it; none for a blast or a bullet.</param>
    /// <param name="blastId">So that a blast hurts an area once; <see cref="NO_BLAST"/> for anything else.</param>
    public bool DamageArea(Vector2Int position, PuzzlePieceInfo? pieceInfo, int blastId)
    {
        foreach (var areaSet in _areaSetMap.Values)
        {
            if (areaSet.DamageIfNeeded(position, pieceInfo, blastId))
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>The cells of all areas of a kind; false when the stage has none.</summary>
    public bool TryGetPositions(PuzzleEtcGimmickType etcGimmickType, out List<Vector2Int> positions)
    {
        var exists = _areaSetMap.TryGetValue(etcGimmickType, out var areaSet);
        positions = areaSet?.GetPositions() ?? [];
        return exists;
    }

    /// <summary>The cells of the area of that kind that covers this one; false when none does.</summary>
    public bool TryGetTargetPositions(PuzzleEtcGimmickType etcGimmickType, Vector2Int position, out List<Vector2Int> positions)
    {
        var covers = _areaSetMap.TryGetValue(etcGimmickType, out var areaSet) && areaSet.InRange(position);
        positions = covers ? areaSet!.GetTargetPositions(position) : [];
        return covers;
    }
}
