namespace Brindlecourt;

/// <summary>All areas that cover several cells of the board.</summary>
public sealed class PuzzleAreaGimmick
{
    private readonly List<IPuzzleAreaSet> _areaSetList = [];

    public bool IsWorking() => _areaSetList.Exists(static areaSet => areaSet.IsWorking);

    /// <summary>Offers a hit on a cell to the areas; the first one that takes it keeps it.</summary>
    /// <param name="pieceInfo">What was matched there; none for a blast.</param>
    /// <param name="blastID">So that a blast hurts an area once; -1 for anything else.</param>
    public bool DamageArea(Vector2Int position, PuzzlePieceInfo? pieceInfo, int blastID) =>
        _areaSetList.Exists(areaSet => areaSet.DamageIfNeeded(position, pieceInfo, blastID));
}
