namespace Brindlecourt;

/// <summary>Makes new pieces above the columns that can take one.</summary>
public sealed class PuzzlePieceSpawner(PuzzleStageSetting puzzleStageSetting)
{
    private readonly PuzzlePieceSpawnSetting _spawnSetting = puzzleStageSetting.PieceSpawnSetting;
    private readonly List<int> _spawnPositionYList = [];

    /// <summary>Makes one piece at each spawn cell that has room below it.</summary>
    /// <param name="spawn">Takes the piece and must fill the room at once, or the next spawn cell would see it as well.</param>
    public void SpawnIfNeeded(PuzzleStage stage, Action<PuzzlePiece, Vector2Int> spawn)
    {
        foreach (var position in _spawnSetting.PositionList)
        {
            SpawnIfNeeded(stage, spawn, position, PuzzleUniqueSpawnType.NotUnique, isExcepted: false);
        }

        foreach (var info in _spawnSetting.UniqueSpawnInfoList)
        {
            foreach (var position in info.PositionList)
            {
                SpawnIfNeeded(stage, spawn, position, info.UniqueSpawnType, info.IsExcepted);
            }
        }
    }

    /// <summary>The rows of the column's spawn cells without a rule of their own. Valid until the next call.</summary>
    public List<int> GetSpawnPositionYList(int x, int minY)
    {
        _spawnPositionYList.Clear();
        foreach (var position in _spawnSetting.PositionList)
        {
            if (position.X == x && position.Y >= minY)
            {
                _spawnPositionYList.Add(position.Y);
            }
        }

        return _spawnPositionYList;
    }

    /// <summary>A colour by the weights of the stage.</summary>
    public MatchingPuzzlePieceType GetMatchingPieceTypeAtRandom() => _spawnSetting.SpawnRatioSetting.GetMatchingPieceTypeAtRandom();

    /// <summary>Whether pieces of any kind come in at the cell.</summary>
    public bool ExistSpawn(Vector2Int position) =>
        _spawnSetting.PositionList.Contains(position)
        || _spawnSetting.UniqueSpawnInfoList.Exists(info => info.PositionList.Contains(position));

    private void SpawnIfNeeded(
        PuzzleStage stage,
        Action<PuzzlePiece, Vector2Int> spawn,
        Vector2Int spawnPosition,
        PuzzleUniqueSpawnType uniqueSpawnType,
        bool isExcepted)
    {
        if (PuzzlePieceFallingCalculator.GetFallSlotPosition(stage, spawnPosition) == spawnPosition)
        {
            return;
        }

        var info = GetSpawnPieceInfo(stage, spawnPosition, uniqueSpawnType, isExcepted);
        if (info.PieceType == PuzzlePieceType.TimeLimitPiece)
        {
            info.EnduranceValue = _spawnSetting.TimeLimitPieceLimit;
        }

        var piece = PuzzlePieceGenerator.Instance.GetPiece(info)!;
        piece.Object.Position = stage.SlotSet.SlotPositionToWorldPosition(spawnPosition);
        spawn(piece, spawnPosition);
    }

    private PuzzlePieceInfo GetSpawnPieceInfo(
        PuzzleStage stage, Vector2Int spawnPosition, PuzzleUniqueSpawnType uniqueSpawnType, bool isExcepted)
    {
        var spawnRatioSetting = _spawnSetting.SpawnRatioSetting;
        if (PuzzlePieceInfo.UniqueSpawnTypeToInfo(uniqueSpawnType) is not { } info
            || !PuzzlePieceUtility.UniqueSpawnTypeToSpawnType(uniqueSpawnType, out var spawnType))
        {
            return spawnRatioSetting.GetNewPieceInfo(stage, spawnPosition, _spawnSetting, PuzzleSpwanPieceType.None);
        }

        if (isExcepted || !spawnRatioSetting.CanSpawn(stage, spawnPosition, _spawnSetting, spawnType))
        {
            var ignoreType = isExcepted ? spawnType : PuzzleSpwanPieceType.None;
            return spawnRatioSetting.GetNewPieceInfo(stage, spawnPosition, _spawnSetting, ignoreType);
        }

        if (info.PieceType != PuzzlePieceType.BasicPiece && PuzzlePieceUtility.IsMatchingPieceType(info.PieceType))
        {
            info.MatchingPieceType = GetMatchingPieceTypeAtRandom();
        }

        return info;
    }
}
