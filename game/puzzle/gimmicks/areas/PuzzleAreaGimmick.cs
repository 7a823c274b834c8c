namespace Brindlecourt;

/// <summary>All areas that cover several cells of the board, one set for each kind.</summary>
public sealed class PuzzleAreaGimmick
{
    /// <summary>In place of a blast's id, for hits that no blast brings.</summary>
    public const int NO_BLAST = -1;

    /// <summary>Hits are offered in the order in which the sets were added.</summary>
    private readonly OrderedDictionary<PuzzleEtcGimmickType, IPuzzleAreaSet> _areaSetMap = [];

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
