namespace Brindlecourt.Stages;

/// <summary>A player who looks one move ahead and at the goals: the best move is the one that hits most of what counts.</summary>
internal sealed class StagePlayer(PuzzleStage stage)
{
    private const int GoalWorth = 4;
    private const int ObstacleWorth = 2;
    private const int BombWorth = 3;

    private PuzzleFloorGimmick Floors => stage.TurnEndProcessorPlayer.FloorGimmick;

    /// <summary>None when nothing can be moved.</summary>
    public PuzzleHintInfo? Choose()
    {
        var swaps = MoveablePieceChecker.GetMovedAfterResults(stage, stage.SlotSet.GetMatchingPieceInfoSet(true))
            .Select(result => (Worth: GetWorth(result), Move: new PuzzleHintInfo(result)));
        var bombs = stage.SlotSet.GetSlotList(PuzzlePieceType.Bomb).Where(slot => !slot.IsLocked)
            .Select(slot => (Worth: GetWorth(slot), Move: new PuzzleHintInfo(slot.Position)));
        var erasers = stage.SlotSet.GetSlotList(PuzzlePieceType.OneColorEraser).Where(static slot => slot.CanTouch).SelectMany(GetEraserSwaps);
        return swaps.Concat(bombs).Concat(erasers).DefaultIfEmpty().MaxBy(static choice => choice.Worth).Move ?? MoveablePieceChecker.GetHintInfo(stage);
    }

    private int GetWorth(PuzzleMatchResult result)
    {
        var matched = result.GetMatchPositionList();
        var beside = matched.SelectMany(GetNeighbors).Except(matched).Distinct();
        var bombs = result.MatchSetList.Sum(static matchSet => Math.Max(0, matchSet.MatchingPieceInfoList.Count - 3));
        var colors = result.MatchSetList.Sum(
            matchSet => matchSet.MatchingPieceInfoList.Count * (IsGoal(new PuzzlePieceInfo(matchSet.MatchingPieceType)) ? GoalWorth : 1));
        return colors + (bombs * BombWorth) + matched.Sum(GetFloorWorth) + matched.Sum(GetBlockWorth)
            + beside.Sum(position => stage.SlotSet.GetSlot(position)?.Piece is IAffectedToAdjacentMatchPuzzleObject
                { ShouldAffectedToAdjacentMatch: true } ? GetObstacleWorth(position) : 0);
    }

    private int GetWorth(PuzzleSlot bombSlot) => ((PuzzleBomb)bombSlot.Piece!).GetExplosionRange(bombSlot.Position, isDelete: true)
        .Distinct().Sum(position => GetFloorWorth(position) + GetObstacleWorth(position));

    private IEnumerable<(int Worth, PuzzleHintInfo Move)> GetEraserSwaps(PuzzleSlot eraserSlot)
    {
        foreach (var direction in Enum.GetValues<DirectionType>())
        {
            var position = DirectionTypeUtility.GetAdvancedVector2Int(eraserSlot.Position, direction, 1);
            if (stage.SlotSet.GetSlot(position) is { CanTouch: true, Piece: { CanReplace: true } piece }
                && !stage.Setting.MoatSetting.ExistMoat(eraserSlot.Position, position))
            {
                var targets = piece switch
                {
                    PuzzleOneColorEraser => stage.SlotSet.GetSlotList(PuzzleSlotType.Normal),
                    MatchingPuzzlePiece target => PuzzleSlotUtility.GetMatchingPieceSlotList(stage, target.MatchingPieceType),
                    _ => [],
                };
                yield return (targets.Sum(slot => GetObstacleWorth(slot.Position)), new PuzzleHintInfo(eraserSlot.Position, direction));
            }
        }
    }

    private static IEnumerable<Vector2Int> GetNeighbors(Vector2Int position) =>
        Enum.GetValues<DirectionType>().Select(direction => DirectionTypeUtility.GetAdvancedVector2Int(position, direction, 1));

    private int GetFloorWorth(Vector2Int position) =>
        Floors.ExistHiddenFloor(position) || Floors.ExistBreedingFloor(position) ? GoalWorth : 0;

    private int GetBlockWorth(Vector2Int position) =>
        stage.SlotSet.GetSlot(position)?.Piece is PuzzleBlockPiece ? GetObstacleWorth(position) : 0;

    /// <summary>What a hit on the piece of a cell is worth.</summary>
    private int GetObstacleWorth(Vector2Int position) => stage.SlotSet.GetSlot(position)?.Piece switch
    {
        null => 0,
        PuzzleBomb => BombWorth,
        MatchingPuzzlePiece piece => IsGoal(new PuzzlePieceInfo(piece)) ? GoalWorth : 0,
        var piece => IsGoal(new PuzzlePieceInfo(piece.PieceType)) ? GoalWorth : ObstacleWorth,
    };

    private bool IsGoal(PuzzlePieceInfo pieceInfo) => stage.Setting.GoalSetting.InfoList.Exists(goal => goal.Num > 0 && goal.IsTarget(pieceInfo));
}
