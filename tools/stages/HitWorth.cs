namespace Brindlecourt.Stages;

/// <summary>What it is worth to the player to hit cells: most for what a goal still asks for, something for what is in the way.</summary>
internal sealed partial class HitWorth(PuzzleStage stage)
{
    private const float Goal = 3f;

    /// <summary>Jam comes first: it grows after every move that leaves it alone.</summary>
    private const float Jam = 9f;

    /// <summary>Of a candle with one move left. With more it is less urgent.</summary>
    private const float LastCandle = 60f;

    private const float Watch = 6f;
    private const float Obstacle = 1.5f;
    private const float Piece = 0.4f;

    private static readonly DirectionType[] Directions = Enum.GetValues<DirectionType>();

    private readonly PuzzleGoalSetting _firstGoals = new(stage.Setting.GoalSetting);

    private PuzzleFloorGimmick Floors => stage.TurnEndProcessorPlayer.FloorGimmick;

    /// <param name="allCells">All cells that match at the same time; they do not count as neighbours.</param>
    public float OfMatch(List<MatchingPieceInfo> pieces, MatchingPuzzlePieceType color, List<Vector2Int> allCells) =>
        pieces.Sum(piece => OfCell(piece.Position))
        - OfSoot(pieces, color)
        + GetNeighbors(pieces.Select(static piece => piece.Position)).Except(allCells).Sum(cell => OfNeighbor(cell, color))
        + OfAreasBeside(pieces.Select(static piece => piece.Position), color);

    /// <param name="to">Where it goes off.</param>
    public float OfBomb(PuzzleBomb bomb, Vector2Int from, Vector2Int to)
    {
        var cells = new HashSet<Vector2Int> { from, to };
        Explode(bomb, to, cells);
        return cells.Sum(OfCell) + OfAreasAt(cells) + OfSwap(from, to);
    }

    /// <param name="target">What the eraser is swapped with.</param>
    public float OfEraser(PuzzlePiece target)
    {
        var cells = new List<Vector2Int>();
        stage.SlotSet.ExecuteActionInAllSlot(slot =>
        {
            if (slot?.Piece is { } piece && (target is PuzzleOneColorEraser || IsSameKind(slot, piece)))
            {
                cells.Add(slot.Position);
            }
        });
        return cells.Sum(OfCell) + OfAreasBeside(cells, (target as MatchingPuzzlePiece)?.MatchingPieceType);

        bool IsSameKind(PuzzleSlot slot, PuzzlePiece piece) => target is MatchingPuzzlePiece { MatchingPieceType: var color }
            ? PuzzleSlotUtility.GetMatchingPieceIfNeeded(slot)?.MatchingPieceType == color
            : piece.PieceType == target.PieceType;
    }

    /// <summary>Adds what the bomb hits, and what the bombs hit that it sets off.</summary>
    private void Explode(PuzzleBomb bomb, Vector2Int place, HashSet<Vector2Int> cells)
    {
        foreach (var cell in bomb.GetExplosionRange(place, isDelete: true).Where(cells.Add))
        {
            if (stage.SlotSet.GetSlot(cell)?.Piece is PuzzleBomb next)
            {
                Explode(next, cell, cells);
            }
        }
    }

    /// <summary>A hit on whatever is in the cell, and on the floor when nothing keeps the hit from it.</summary>
    private float OfCell(Vector2Int cell) => stage.SlotSet.GetSlot(cell) switch
    {
        IReceiveBlastPuzzleSlot { ShouldReceiveBlast: true } and PuzzleSlot closedSlot => OfClosedSlot(closedSlot),
        { } slot when PuzzleSlotUtility.IsSemiPermanentLock(slot) || slot.Piece is PuzzleFallingQuotaPiece => 0f,
        { Piece: PuzzleBlockPiece block } => OfPiece(block) + (block.GetUnderMatchingPieceIfNeeded() is PuzzleTimeLimitPiece candle ? OfPiece(candle) : 0f),
        { Piece: { } piece } slot => OfPiece(piece) + OfFloor(cell) + OfGlass(slot) + OfWayDown(cell),
        _ => 0f,
    };

    /// <summary>A drawer is worth most when the next hit opens it, for it slides back otherwise.</summary>
    private float OfClosedSlot(PuzzleSlot slot) => slot is PuzzleDamageReleaseSlot drawer
        ? Obstacle * drawer.Progress * drawer.Progress
        : Obstacle + OfGoal(PuzzleGoalType.DamageReleasePassThroughSlot);

    /// <summary>What the plain pieces of a match lose when soot is among them.</summary>
    private float OfSoot(List<MatchingPieceInfo> pieces, MatchingPuzzlePieceType color) =>
        pieces.Exists(static piece => piece.PieceType == PuzzlePieceType.InterferenceGoalBasicPiece)
            ? pieces.Count(static piece => piece.PieceType == PuzzlePieceType.BasicPiece) * OfGoal(PuzzleGoalType.BasicPiece, color)
            : 0f;

    private float OfNeighbor(Vector2Int cell, MatchingPuzzlePieceType color)
    {
        if (Floors.GetHiddenObjectAreaPositionList().Contains(cell))
        {
            return OfGoal(PuzzleGoalType.HiddenObject);
        }

        var slot = stage.SlotSet.GetSlot(cell);
        if (slot is IAffectedToAdjacentMatchPuzzleObject { ShouldAffectedToAdjacentMatch: true })
        {
            return OfClosedSlot(slot);
        }

        return slot?.Piece switch
        {
            not null when PuzzleSlotUtility.IsSemiPermanentLock(slot) => 0f,
            PuzzleColorErasePiece lantern when !lantern.IsTarget(color) => 0f,
            PuzzleColorPackingPiece parcel when parcel.MatchingPieceType != color => 0f,
            PuzzleAutoMovePiece mouse when mouse.MatchingPieceType != color => 0f,
            PuzzleColorChangePiece { IsChanged: false } => (Obstacle + OfGoal(PuzzleGoalType.ColorChangePiece)) / 2f,
            PuzzleColorChangePiece wool when wool.MatchingPieceType != color => 0f,
            IAffectedToAdjacentMatchPuzzleObject { ShouldAffectedToAdjacentMatch: true } and PuzzlePiece piece => OfPiece(piece),
            _ => 0f,
        };
    }

    private float OfPiece(PuzzlePiece piece) => piece switch
    {
        PuzzleBasicPiece { MatchingPieceType: var color } => Piece + OfGoal(PuzzleGoalType.BasicPiece, color) + OfFenceOrBroom(color),
        PuzzleBomb => stage.GoalPresenter!.ExistGoal(piece) ? Goal : 0f,
        PuzzleOneColorEraser or PuzzleBreedingProductionPiece or IReceiveDamagePuzzleObject { ShouldReceiveDamage: false } => 0f,
        PuzzleTimeLimitPiece candle => Obstacle + (LastCandle / Math.Max(1, candle.TimeLimit)),
        PuzzleIncreaseActionCountPiece => Watch,
        PuzzleBreedingPiece => Obstacle + (2f * OfGoal(PuzzleGoalType.BreedingPiece)),
        PuzzleBreedingSourcePiece => OfGoal(PuzzleGoalType.BreedingPiece) + OfGoal(PuzzleGoalType.BreedingSourcePiece),
        PuzzleBasicProductionPiece =>
            (OfGoal(PuzzleGoalType.BasicPiece, PuzzleBasicProductionPiece.COLOR_TYPE) + OfFenceOrBroom(PuzzleBasicProductionPiece.COLOR_TYPE)) / 2f,
        PuzzleSemiPermanentQuotaPiece => OfGoal(PuzzleGoalType.SemiPermanentQuotaPiece),
        PuzzleSniperPiece => (PuzzleSniperPieceBulletShooter.BULLET_NUM * Obstacle) + OfGoal(PuzzleGoalType.SniperPiece),
        _ => Obstacle + (PuzzlePieceUtility.ExistGoal(piece.PieceType) ? OfGoal(PuzzlePieceUtility.PieceTypeToGoalType(piece.PieceType)) : 0f),
    };

    private float OfFloor(Vector2Int cell) =>
        Floors.ExistBreedingFloor(cell) ? Jam
        : Floors.GetHiddenSniperObjectFloorPositionList().Contains(cell) ? Goal
        : Floors.ExistHiddenFloor(cell) ? OfGoal(PuzzleGoalType.HiddenObject)
        : 0f;

    /// <summary>The less of a goal has been done, the more it counts.</summary>
    private float OfGoal(PuzzleGoalType type, MatchingPuzzlePieceType color = default)
    {
        var index = stage.Setting.GoalSetting.InfoList.FindIndex(
            goal => goal.GoalType == type && (type != PuzzleGoalType.BasicPiece || goal.MatchingPieceType == color));
        var left = index < 0 ? 0 : stage.Setting.GoalSetting.InfoList[index].Num;
        return left > 0 ? Goal * (0.5f + ((float)left / _firstGoals.InfoList[index].Num)) : 0f;
    }

    private static IEnumerable<Vector2Int> GetNeighbors(IEnumerable<Vector2Int> cells) => cells
        .SelectMany(static cell => Directions.Select(direction => DirectionTypeUtility.GetAdvancedVector2Int(cell, direction, 1)))
        .Distinct();
}
