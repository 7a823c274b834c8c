/*
 * Makes one box for each entry of the stage's setting, then finds the box for a hit by its cell.
 * DamageIfNeeded filters the hit and hands its colour to that box, which drops the pane and plays
 * its own animations. Init must run first, since the other calls search the list it fills.
 */
namespace Brindlecourt;

/// <summary>The sun boxes of a board, also those that have opened. Only colours do something to them.</summary>
public sealed class PuzzleAllPieceEraserAreaSet : Behaviour, IPuzzleAreaSet
{
    private const string AREA_PATH = "Prefab/Puzzle/Gimmick/PuzzleAllPieceEraserArea";

    private readonly List<PuzzleAllPieceEraserArea> _areaList = [];

    public bool IsWorking => _areaList.Exists(static area => area.IsWorking);

    public void Init(PuzzleStage stage, PuzzleAllPieceEraserAreaSetting setting)
    {
        foreach (var info in setting.InfoList)
        {
            var area = Templates.Make<PuzzleAllPieceEraserArea>(AREA_PATH, Object);
            area.Init(info, stage);
            _areaList.Add(area);
        }
    }

    public List<Vector2Int> GetPositions() => [.. _areaList.SelectMany(static area => area.TargetPositionList)];

    /// <summary>
    /// A copy, so changing the result leaves the box's own list alone; empty when no box covers the
    /// cell.
    /// </summary>
    public List<Vector2Int> GetTargetPositions(Vector2Int position) => [.. GetArea(position)?.TargetPositionList ?? []];

    public bool InRange(Vector2Int position) => GetArea(position) != null;

    public bool DamageIfNeeded(Vector2Int position, PuzzlePieceInfo? pieceInfo, int blastId)
    {
        if (pieceInfo == null || !PuzzlePieceUtility.IsMatchingPieceType(pieceInfo.PieceType) || GetArea(position) is not { } area)
        {
            return false;
        }

        area.RemoveTargetIfNeeded(pieceInfo.MatchingPieceType);
        // Also true when the box had no pane of that colour left, because the return value depends
        // only on the piece and the cell.
        return true;
    }

    private PuzzleAllPieceEraserArea? GetArea(Vector2Int position) => _areaList.Find(area => area.IsContains(position));
}
