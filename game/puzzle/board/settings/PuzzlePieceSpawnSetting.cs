namespace Brindlecourt;

/// <summary>What enters the board of a stage, and where.</summary>
public sealed class PuzzlePieceSpawnSetting
{
    private PuzzlePieceSpawnRatioSetting _spawnRatioSetting = new();
    private List<Vector2Int> _positionList = [];
    private List<PuzzleUniqueSpawnInfo> _uniqueSpawnInfoList = [];
    private List<Vector2Int> _risingPieceSpwanPositionList = [];
    private List<Vector2Int> _fallingQuotaPieceNotSpawnPositionList = [];
    private PuzzlePieceMaxPopNumSetting _maxPopNumSetting = new();
    private int _timeLimitPieceLimit = PuzzleBalanceValue.TIME_LIMIT_PIECE_MAX;
    private List<Vector2Int> _unableAppearOneColorEraserPositionList = [];
    private List<Vector2Int> _unableAppearFallingQuotaPiecePositionList = [];
    private List<Vector2Int> _notProductionSealedPiecePositionList = [];
    private List<Vector2Int> _notProductionTransparentCoverPositionList = [];

    public PuzzlePieceSpawnRatioSetting SpawnRatioSetting { get => _spawnRatioSetting; set => _spawnRatioSetting = value; }

    /// <summary>Spawn cells without a rule of their own. A piece falls from the cell into the one below it.</summary>
    public List<Vector2Int> PositionList => _positionList;

    public List<PuzzleUniqueSpawnInfo> UniqueSpawnInfoList => _uniqueSpawnInfoList;

    public List<Vector2Int> RisingPieceSpwanPositionList => _risingPieceSpwanPositionList;

    public List<Vector2Int> FallingQuotaPieceNotSpawnPositionList => _fallingQuotaPieceNotSpawnPositionList;

    public PuzzlePieceMaxPopNumSetting MaxPopNumSetting => _maxPopNumSetting;

    /// <summary>The turns that a new time-limit piece gives the player.</summary>
    public int TimeLimitPieceLimit { get => _timeLimitPieceLimit; set => _timeLimitPieceLimit = value; }

    /// <summary>Cells that get no one-colour eraser, nor any other gift.</summary>
    public List<Vector2Int> UnableAppearOneColorEraserPositionList => _unableAppearOneColorEraserPositionList;

    public List<Vector2Int> UnableAppearFallingQuotaPiecePositionList => _unableAppearFallingQuotaPiecePositionList;

    public List<Vector2Int> NotProductionSealedPiecePositionList => _notProductionSealedPiecePositionList;

    public List<Vector2Int> NotProductionTransparentCoverPositionList => _notProductionTransparentCoverPositionList;

    /// <summary>Whether the kind can appear in this stage at all.</summary>
    public bool ExistsSpwan(PuzzleSpwanPieceType spwanPieceType) =>
        ExistsUniqueSpwan(spwanPieceType) || _spawnRatioSetting.InfoList.Exists(info => info.PieceType == spwanPieceType);

    /// <summary>Whether a spawn cell of its own makes the kind or a variant of it.</summary>
    public bool ExistsUniqueSpwan(PuzzleSpwanPieceType spwanPieceType)
    {
        var types = new List<PuzzleUniqueSpawnType>();
        return PuzzlePieceUtility.SpawnTypeToUniqueSpawnType(spwanPieceType, types)
            && _uniqueSpawnInfoList.Exists(info => types.Contains(info.UniqueSpawnType) && info.PositionList.Count > 0);
    }

    public void AddNotUniqueSpawnPositionIfneeded(Vector2Int position)
    {
        if (!_positionList.Contains(position))
        {
            _positionList.Add(position);
        }
    }

    /// <summary>Makes a cell a spawn cell, or an ordinary one when it was a spawn cell of any kind.</summary>
    /// <returns>Whether it is a spawn cell now.</returns>
    public bool ChangeSpawnState(Vector2Int position, PuzzleUniqueSpawnType uniqueSpawnType, bool isExcepted)
    {
        if (RemoveSpawnPositionIfneeded(position))
        {
            return false;
        }

        if (uniqueSpawnType == PuzzleUniqueSpawnType.NotUnique)
        {
            _positionList.Add(position);
            return true;
        }

        var rule = _uniqueSpawnInfoList.Find(info => info.UniqueSpawnType == uniqueSpawnType && info.IsExcepted == isExcepted);
        if (rule == null)
        {
            rule = new PuzzleUniqueSpawnInfo(uniqueSpawnType, isExcepted);
            _uniqueSpawnInfoList.Add(rule);
        }

        rule.PositionList.Add(position);
        return true;
    }

    public bool RemoveSpawnPositionIfneeded(Vector2Int position) =>
        _positionList.Remove(position) || _uniqueSpawnInfoList.Exists(info => info.PositionList.Remove(position));

    public void ChangeRisingPieceSpawnState(Vector2Int position) => _risingPieceSpwanPositionList.Toggle(position);

    public bool RemoveRisingPiecePositionIfneeded(Vector2Int position) => _risingPieceSpwanPositionList.Remove(position);

    public void ChangeUnableAppearOneColorEraserPositionState(Vector2Int position) => _unableAppearOneColorEraserPositionList.Toggle(position);

    public void ChangeUnableAppearFallingQuotaPiecePositionState(Vector2Int position) =>
        _unableAppearFallingQuotaPiecePositionList.Toggle(position);

    public void ChangeUnableAppearSealedPieceProductionPositionState(Vector2Int position) =>
        _notProductionSealedPiecePositionList.Toggle(position);

    public void ChangeUnableAppearTransparentCoverProductionPositionState(Vector2Int position) =>
        _notProductionTransparentCoverPositionList.Toggle(position);
}
