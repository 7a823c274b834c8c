using System.Text.Json.Serialization;

namespace Brindlecourt;

/// <summary>What enters the board of a stage, and where.</summary>
public sealed class PuzzlePieceSpawnSetting
{
    [JsonPropertyName("_spawnRatioSetting")] public PuzzlePieceSpawnRatioSetting SpawnRatioSetting { get; set; } = new();

    /// <summary>Spawn cells without a rule of their own. A piece falls from the cell into the one below it.</summary>
    [JsonPropertyName("_positionList")] public List<Vector2Int> PositionList { get; init; } = [];
    [JsonPropertyName("_uniqueSpawnInfoList")] public List<PuzzleUniqueSpawnInfo> UniqueSpawnInfoList { get; init; } = [];
    [JsonPropertyName("_risingPieceSpwanPositionList")] public List<Vector2Int> RisingPieceSpwanPositionList { get; init; } = [];

    [JsonPropertyName("_fallingQuotaPieceNotSpawnPositionList")]
    public List<Vector2Int> FallingQuotaPieceNotSpawnPositionList { get; init; } = [];

    [JsonPropertyName("_maxPopNumSetting")] public PuzzlePieceMaxPopNumSetting MaxPopNumSetting { get; init; } = new();

    /// <summary>The turns that a new time-limit piece gives the player.</summary>
    [JsonPropertyName("_timeLimitPieceLimit")]
    public int TimeLimitPieceLimit { get; set; } = PuzzleBalanceValue.TIME_LIMIT_PIECE_MAX;

    /// <summary>Cells that get no one-colour eraser, nor any other gift.</summary>
    [JsonPropertyName("_unableAppearOneColorEraserPositionList")]
    public List<Vector2Int> UnableAppearOneColorEraserPositionList { get; init; } = [];

    [JsonPropertyName("_unableAppearFallingQuotaPiecePositionList")]
    public List<Vector2Int> UnableAppearFallingQuotaPiecePositionList { get; init; } = [];

    [JsonPropertyName("_notProductionSealedPiecePositionList")]
    public List<Vector2Int> NotProductionSealedPiecePositionList { get; init; } = [];

    [JsonPropertyName("_notProductionTransparentCoverPositionList")]
    public List<Vector2Int> NotProductionTransparentCoverPositionList { get; init; } = [];

    /// <summary>Whether the kind can appear in this stage at all.</summary>
    public bool ExistsSpwan(PuzzleSpwanPieceType spwanPieceType) =>
        ExistsUniqueSpwan(spwanPieceType) || SpawnRatioSetting.InfoList.Exists(info => info.PieceType == spwanPieceType);

    /// <summary>Whether a spawn cell of its own makes the kind or a variant of it.</summary>
    public bool ExistsUniqueSpwan(PuzzleSpwanPieceType spwanPieceType)
    {
        var types = new List<PuzzleUniqueSpawnType>();
        return PuzzlePieceUtility.SpawnTypeToUniqueSpawnType(spwanPieceType, types)
            && UniqueSpawnInfoList.Exists(info => types.Contains(info.UniqueSpawnType) && info.PositionList.Count > 0);
    }

    public void AddNotUniqueSpawnPositionIfneeded(Vector2Int position)
    {
        if (!PositionList.Contains(position))
        {
            PositionList.Add(position);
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
            PositionList.Add(position);
            return true;
        }

        var rule = UniqueSpawnInfoList.Find(info => info.UniqueSpawnType == uniqueSpawnType && info.IsExcepted == isExcepted);
        if (rule == null)
        {
            rule = new PuzzleUniqueSpawnInfo { UniqueSpawnType = uniqueSpawnType, IsExcepted = isExcepted };
            UniqueSpawnInfoList.Add(rule);
        }

        rule.PositionList.Add(position);
        return true;
    }

    public bool RemoveSpawnPositionIfneeded(Vector2Int position) =>
        PositionList.Remove(position) || UniqueSpawnInfoList.Exists(info => info.PositionList.Remove(position));

    public void ChangeRisingPieceSpawnState(Vector2Int position) => RisingPieceSpwanPositionList.Toggle(position);

    public bool RemoveRisingPiecePositionIfneeded(Vector2Int position) => RisingPieceSpwanPositionList.Remove(position);

    public void ChangeUnableAppearOneColorEraserPositionState(Vector2Int position) =>
        UnableAppearOneColorEraserPositionList.Toggle(position);

    public void ChangeUnableAppearFallingQuotaPiecePositionState(Vector2Int position) =>
        UnableAppearFallingQuotaPiecePositionList.Toggle(position);

    public void ChangeUnableAppearSealedPieceProductionPositionState(Vector2Int position) =>
        NotProductionSealedPiecePositionList.Toggle(position);

    public void ChangeUnableAppearTransparentCoverProductionPositionState(Vector2Int position) =>
        NotProductionTransparentCoverPositionList.Toggle(position);
}
