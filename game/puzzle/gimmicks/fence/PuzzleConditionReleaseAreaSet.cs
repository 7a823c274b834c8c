/*
 * Builds one fence for each entry of the stage's list and answers the board's questions by asking
 * the fences in list order. Opened fences stay in the list, so their cells still count in the
 * position queries. Colour queries do change, because each fence counts its pieces down.
 */
namespace Brindlecourt;

/// <summary>The fences of a board, also those that have opened. No hit does anything to them.</summary>
public sealed class PuzzleConditionReleaseAreaSet : Behaviour, IPuzzleAreaSet
{
    private const string AREA_PATH = "Prefab/Puzzle/Gimmick/PuzzleConditionReleaseArea";

    private readonly List<PuzzleConditionReleaseArea> _areaList = [];

    /// <summary>
    /// A fence drops the flag only after it has restarted falling and matching, so this stays true
    /// throughout those calls.
    /// </summary>
    public bool IsWorking => _areaList.Exists(static area => area.IsVanishing);

    public void Init(PuzzleStage stage, List<PuzzleConditionReleaseAreaInfo> infoList)
    {
        foreach (var info in infoList)
        {
            var area = Templates.Make<PuzzleConditionReleaseArea>(AREA_PATH, Object);
            area.Init(info, stage);
            _areaList.Add(area);
        }
    }

    /// <summary>
    /// Pieces in flight count as delivered: a fence that needs 3 and has 3 coming is passed over
    /// for the next one.
    /// </summary>
    public bool IsTarget(MatchingPuzzlePieceType matchingPieceType) => GetArea(matchingPieceType) != null;

    /// <summary>The first one that still wants the colour.</summary>
    public PuzzleConditionReleaseArea? GetArea(MatchingPuzzlePieceType matchingPieceType) =>
        _areaList.Find(area => area.IsTarget(matchingPieceType));

    public void DisableMask() => _areaList.ForEach(static area => area.DisableMask());

    public List<Vector2Int> GetPositions() => [.. _areaList.SelectMany(static area => area.GetAllPositionList())];

    public List<Vector2Int> GetTargetPositions(Vector2Int position) =>
        _areaList.Find(area => area.InRange(position))?.GetAllPositionList() ?? [];

    public bool InRange(Vector2Int position) => _areaList.Exists(area => area.InRange(position));

    public bool DamageIfNeeded(Vector2Int position, PuzzlePieceInfo? pieceInfo, int blastId) => false;
}
