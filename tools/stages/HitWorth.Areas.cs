namespace Brindlecourt.Stages;

/// <summary>What stands on several cells, and what comes out of it: glass and suitcases.</summary>
internal sealed partial class HitWorth
{
    /// <summary>A suitcase that is in the wrong column has to be swapped out of it, which is rarely possible.</summary>
    private const int StepsOfColumn = 3;

    private readonly List<PuzzleDamageableArea> _areas = FindAll<PuzzleDamageableArea>(stage);
    private readonly List<PuzzleAllPieceEraserArea> _sunBoxes = FindAll<PuzzleAllPieceEraserArea>(stage);

    /// <summary>What two pieces gain by changing places: a suitcase may come nearer to a goal cell, or lose its way.</summary>
    public float OfSwap(Vector2Int cellA, Vector2Int cellB) => OfCarrying(cellA, cellB) + OfCarrying(cellB, cellA);

    private static List<T> FindAll<T>(PuzzleStage stage)
        where T : class
    {
        var found = new List<T>();
        stage.Object.GetAllBelow(found);
        return found;
    }

    /// <param name="color">None for what has no colour.</param>
    private float OfAreasBeside(IEnumerable<Vector2Int> cells, MatchingPuzzlePieceType? color)
    {
        var neighbors = GetNeighbors(cells).ToList();
        return OfAreasAt(neighbors)
            + (2f * Goal * _sunBoxes.Count(box => color != null && box.IsTarget(color.Value) && neighbors.Exists(box.IsContains)));
    }

    /// <summary>Each takes one hit, however many of its cells are among them.</summary>
    private float OfAreasAt(IEnumerable<Vector2Int> cells) => _areas.Where(area => cells.Any(area.InRange)).Sum(area => area switch
    {
        PuzzleConnectionArea => Obstacle + (2f * OfGoal(PuzzleGoalType.ConnectionArea)),
        PuzzleFallingQuotaPieceArea => Obstacle + (2f * OfGoal(PuzzleGoalType.FallingQuotaPiece)),
        PuzzleSealedPieceProductionArea => 2f * OfGoal(PuzzleGoalType.SealedPiece),
        _ => 2f * OfGoal(PuzzleGoalType.TransparentCoverSlot),
    });

    private float OfFenceOrBroom(MatchingPuzzlePieceType color) =>
        stage.AreaGimmick.ConditionReleaseAreaSet?.IsTarget(color) == true || stage.OneDirectionEraserPieceSet?.GetTargetPieceIfNeeded(color) != null
            ? Goal
            : 0f;

    private float OfGlass(PuzzleSlot slot) =>
        slot is PuzzleTransparentCoverSlot { IsReleased: false } ? OfGoal(PuzzleGoalType.TransparentCoverSlot) : 0f;

    /// <summary>The suitcases above a cell come down by one when it is cleared.</summary>
    private float OfWayDown(Vector2Int cell)
    {
        var worth = 0f;
        for (var above = cell with { Y = cell.Y + 1 }; above.Y <= stage.SlotSet.PositionMax.Y; above = above with { Y = above.Y + 1 })
        {
            worth += OfCarrying(above, above with { Y = above.Y - 1 });
        }

        return worth;
    }

    private float OfCarrying(Vector2Int from, Vector2Int to) => stage.SlotSet.GetSlot(from)?.Piece is PuzzleFallingQuotaPiece
        ? OfGoal(PuzzleGoalType.FallingQuotaPiece) * (GetStepsToGoal(from) - GetStepsToGoal(to))
        : 0f;

    private int GetStepsToGoal(Vector2Int cell) => stage.Setting.SlotSetting.FallingQuotaPieceGoalPositionList
        .Min(goal => (StepsOfColumn * Math.Abs(goal.X - cell.X)) + Math.Abs(goal.Y - cell.Y));
}
