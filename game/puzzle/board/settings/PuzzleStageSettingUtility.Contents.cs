/*
 * Answers whether a stage contains a given piece or gimmick, by reading its setting without
 * changing it. Some gimmicks have a list or a counter of their own in the setting, others exist
 * only as a type of slot and are found by going through the slots.
 */
namespace Brindlecourt;

/// <summary>What a stage holds.</summary>
public static partial class PuzzleStageSettingUtility
{
    /// <summary>
    /// The auto-move piece is recognised by its slot type, not by the piece sets. For the others,
    /// one slot whose set has an entry of that kind is enough.
    /// </summary>
    public static bool ContainsPiece(PuzzleStageSetting setting, PuzzlePieceType pieceType) =>
        pieceType == PuzzlePieceType.AutoMovePiece
            ? ContainsSlot(setting, PuzzleSlotType.AutoMovePieceSlot)
            : setting.SlotSetting.InfoList.Any(info => info.PieceInfoSet.GetInfo(pieceType) != null);

    /// <summary>
    /// A position without slot information gives null and so false.
    /// </summary>
    public static bool ContainsPiece(PuzzleStageSetting setting, Vector2Int position, PuzzlePieceType pieceType) =>
        setting.SlotSetting.GetSlotInfo(position)?.PieceInfoSet.GetInfo(pieceType) != null;

    /// <summary>
    /// A list or counter counts only when it is above zero, so an area setting without entries
    /// means no gimmick. Unique spawns need an entry with cells: entries with 0 and 3 positions
    /// give true, two with 0 give false. A new gimmick type answers false until it gets a case
    /// here.
    /// </summary>
    public static bool ContainsEtcGimmick(PuzzleStageSetting setting, PuzzleEtcGimmickType gimmickType) => gimmickType switch
    {
        PuzzleEtcGimmickType.HiddenObject => setting.HiddenSetting.HiddenObjectNum > 0,
        PuzzleEtcGimmickType.BreedingFloor => setting.BreedingFloorSetting.PositionList.Count > 0,
        PuzzleEtcGimmickType.ConditionReleaseArea => setting.ConditionReleaseAreaSetting.InfoList.Count > 0,
        PuzzleEtcGimmickType.AllEraserArea => setting.AllPieceEraserAreaSetting.InfoList.Count > 0,
        PuzzleEtcGimmickType.DamageReleaseSlot =>
            ContainsSlot(setting, PuzzleSlotType.DamageReleaseSlot)
            || ContainsSlot(setting, PuzzleSlotType.TransparentDamageReleaseSlot),
        PuzzleEtcGimmickType.HiddenSniperObject => setting.HiddenSetting.HiddenSniperObjectNum > 0,
        PuzzleEtcGimmickType.HiddenObjectArea => setting.HiddenSetting.HiddenObjectAreaSetting.InfoList.Count > 0,
        PuzzleEtcGimmickType.DamageReleasePassThroughSlot => ContainsSlot(setting, PuzzleSlotType.DamageReleasePassThroughSlot),
        PuzzleEtcGimmickType.UniqueSpawn =>
            setting.PieceSpawnSetting.UniqueSpawnInfoList.Exists(info => info.PositionList.Count > 0),
        PuzzleEtcGimmickType.FallingQuotaPieceArea => setting.FallingQuotaPieceAreaSetting.AreaInfos.Count > 0,
        PuzzleEtcGimmickType.ConnectionArea => setting.ConnectionAreaSetting.AreaInfos.Count > 0,
        PuzzleEtcGimmickType.TransparentCoverSlot => ContainsSlot(setting, PuzzleSlotType.TransparentCoverSlot),
        PuzzleEtcGimmickType.SealedPieceProductionArea => setting.SealedPieceProductionAreaSetting.InfoList.Count > 0,
        PuzzleEtcGimmickType.ColorChangeSlot => ContainsSlot(setting, PuzzleSlotType.ColorChangeSlot),
        PuzzleEtcGimmickType.TransparentCoverProductionArea => setting.TransparentCoverProductionAreaSetting.InfoList.Count > 0,
        _ => false,
    };

    private static bool ContainsSlot(PuzzleStageSetting setting, PuzzleSlotType slotType) =>
        setting.SlotSetting.InfoList.Any(info => info.SlotType == slotType);
}
