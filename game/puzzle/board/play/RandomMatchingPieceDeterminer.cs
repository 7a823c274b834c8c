namespace Brindlecourt;

/// <summary>
/// Colours the random pieces of a stage before its board is built, so that nothing matches at the start and something can be
/// moved.
/// </summary>
public static class RandomMatchingPieceDeterminer
{
    private const int MostAttempts = 100;

    /// <summary>Colours the stage in place. If no attempt gives a move, the last one stands and the board will shuffle.</summary>
    public static void Determine(PuzzleStageSetting stageSetting)
    {
        var colors = new Dictionary<PuzzlePieceInfo, MatchingPuzzlePieceType>();
        for (var attempt = 0; attempt < MostAttempts; attempt++)
        {
            var board = stageSetting.SlotSetting.GetMatchingPieceInfoSet(true);
            colors = ChooseColors(stageSetting, board);
            RemoveClosedCells(stageSetting, board);
            if (ExistMovablePiece(stageSetting, board))
            {
                break;
            }
        }

        foreach (var (pieceInfo, color) in colors)
        {
            pieceInfo.SetMatchingPieceType(color);
        }
    }

    /// <summary>Whether a stage whose pieces have their colours starts with something that the player can move.</summary>
    public static bool ExistMovablePiece(PuzzleStageSetting stageSetting)
    {
        var board = stageSetting.SlotSetting.GetMatchingPieceInfoSet(true);
        RemoveClosedCells(stageSetting, board);
        return ExistMovablePiece(stageSetting, board);
    }

    /// <summary>Chooses a colour for every random piece, and puts those that can match into the snapshot.</summary>
    private static Dictionary<PuzzlePieceInfo, MatchingPuzzlePieceType> ChooseColors(
        PuzzleStageSetting stageSetting, MatchingPieceInfoSet board)
    {
        var slotSetting = stageSetting.SlotSetting;
        var spawnRatios = stageSetting.PieceSpawnSetting.SpawnRatioSetting;
        var colors = new Dictionary<PuzzlePieceInfo, MatchingPuzzlePieceType>();
        var openCells = slotSetting.GetRandomMatchingPieceInfos(false);
        foreach (var covered in slotSetting.GetRandomMatchingPieceInfos(true).Except(openCells))
        {
            colors[covered.PieceInfoSet.GetUnderPieceOrPieceInfo(true)!] = spawnRatios.GetMatchingPieceTypeAtRandom();
        }

        var positions = board.GetPositionList();
        foreach (var open in openCells)
        {
            positions.Add(open.Position);
            var color = PutColor(board, positions, spawnRatios.GetMatchingPieceTypeRatioDict(null));
            colors[open.PieceInfoSet.GetUnderPieceOrPieceInfo(true)!] = color;
        }

        return colors;
    }

    /// <summary>
    /// Puts the first drawn colour into the last of the cells that matches nowhere, or else the last one drawn.
    /// </summary>
    private static MatchingPuzzlePieceType PutColor(
        MatchingPieceInfoSet board, List<Vector2Int> positions, Dictionary<MatchingPuzzlePieceType, float> candidates)
    {
        if (candidates.Count == 0)
        {
            candidates = Enum.GetValues<MatchingPuzzlePieceType>().ToDictionary(color => color, _ => 1f);
        }

        while (true)
        {
            var color = ProbabilityCalculator.DetermineFromDict(candidates);
            candidates.Remove(color);
            board.SetTmp(positions[^1], PuzzlePieceType.BasicPiece, color);
            if (candidates.Count == 0 || !PuzzleMatchChecker.Check(board, positions).IsMatch)
            {
                return color;
            }

            board.ReturnTmp();
        }
    }

    /// <summary>Leaves what the player cannot reach at the start out of the search for a move.</summary>
    private static void RemoveClosedCells(PuzzleStageSetting stageSetting, MatchingPieceInfoSet board)
    {
        foreach (var position in board.GetPositionList())
        {
            if (stageSetting.ConditionReleaseAreaSetting.InRange(position)
                || stageSetting.AllPieceEraserAreaSetting.InRange(position)
                || !PuzzleSlotUtility.CanTouch(stageSetting.SlotSetting.GetSlotInfo(position)))
            {
                board.RemoveMatchingPieceInfo(position);
            }
        }
    }

    private static bool ExistMovablePiece(PuzzleStageSetting stageSetting, MatchingPieceInfoSet board) =>
        MoveablePieceChecker.ExistEnableBombSlot(stageSetting)
        || MoveablePieceChecker.ExistOneColorEraserSlot(stageSetting)
        || board.GetPositionList().Exists(position =>
            Enum.GetValues<DirectionType>().Any(directionType => IsMatchAfterMove(stageSetting, board, position, directionType)));

    private static bool IsMatchAfterMove(
        PuzzleStageSetting stageSetting, MatchingPieceInfoSet board, Vector2Int position, DirectionType directionType)
    {
        var neighbor = DirectionTypeUtility.GetAdvancedVector2Int(position, directionType, 1);
        if (!MoveablePieceChecker.CanReplace(position, neighbor, stageSetting))
        {
            return false;
        }

        board.Replace(position, neighbor);
        var isMatch = PuzzleMatchChecker.Check(board).IsMatch;
        board.Replace(position, neighbor);
        return isMatch;
    }
}
