namespace Brindlecourt;

/// <summary>
/// What paper planes like to fly at. The priority of a kind of piece or floor is shared among all its cells; what has none is
/// a target only when nothing else is left.
/// </summary>
public abstract class PuzzleSniperGimmickTargetSetting
{
    public static readonly IReadOnlyList<PuzzlePieceType> IGNORE_TARGET_PIECE_TYPE_LIST =
        [.. PuzzlePieceKind.All.Where(static kind => !kind.IsSniperTarget).Select(static kind => kind.Type)];

    [FromTemplate] private List<PuzzleSniperPieceTargetSettingInfo> _infoList = [];

    /// <summary>Added for a piece that a goal asks for.</summary>
    [field: FromTemplate] public int GoalPiecePriority { get; private set; } = 10;

    [field: FromTemplate] public int BreedingFloorPriority { get; private set; } = 80;

    /// <summary>For the piece that a suitcase stands on.</summary>
    [field: FromTemplate] public int UnderFallingQuotaPiecePriority { get; private set; } = 10;

    // These four count for each cell or area, and are not shared.
    [field: FromTemplate] public int DamageReleasePassThroughSlotPriority { get; private set; } = 80;

    [field: FromTemplate] public int TransparentCoverSlotPriority { get; private set; } = 80;

    [field: FromTemplate] public int SealedPieceProductionAreaPriority { get; private set; } = 80;

    [field: FromTemplate] public int TransparentCoverProductionArea { get; private set; } = 80;

    public int GetPriority(PuzzleEtcGimmickType etcGimmickType) => etcGimmickType switch
    {
        PuzzleEtcGimmickType.TransparentCoverSlot => TransparentCoverSlotPriority,
        PuzzleEtcGimmickType.SealedPieceProductionArea => SealedPieceProductionAreaPriority,
        PuzzleEtcGimmickType.TransparentCoverProductionArea => TransparentCoverProductionArea,
        _ => 0,
    };

    public int GetPriority(PuzzlePieceType pieceType) => _infoList.Find(info => info.PieceType == pieceType)?.Priority ?? 0;

    /// <summary>What the hidden floor of a cell adds to its priority. Asked only where there is one.</summary>
    public abstract float GetHiddenFloorPriority(PuzzleFloorGimmick floorGimmick, Vector2Int position);
}

/// <summary>The priority of one kind of piece.</summary>
public sealed class PuzzleSniperPieceTargetSettingInfo
{
    [field: FromTemplate] public PuzzlePieceType PieceType { get; private set; }

    [field: FromTemplate] public int Priority { get; private set; }
}
