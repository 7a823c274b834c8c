/*
 * Holds the stage numbers that govern tools and lessons, and works out which gimmick or piece
 * should be explained next. The two Find methods walk their enum in value order and return the
 * first entry that is in the stage, within its stage limit and not yet seen. They only read the
 * player's flags, so the caller must set the flag or the same entry is found again. The remaining
 * methods supply the cells and the text for the lesson that was chosen.
 */
namespace Brindlecourt;

/// <summary>From which stage on the player can use what, and which lesson is due.</summary>
public static class PuzzleTutorialUtility
{
    /// <summary>After so many stages given up in a row, the hardest pieces are explained once more.</summary>
    public const int RetutorialPieceLimit = 5;

    private const string KeyPrefix = "UI_PUZZLE_TUTORIAL_";

    /// <summary>
    /// Kinds without a lesson limit are left out of FindDuePiece altogether, so the unlimited
    /// fallback in GetPieceStageNoLimit does not make them due.
    /// </summary>
    private static readonly PuzzlePieceType[] IGNORE_TUTORIAL_PIECE_TYPE_LIST =
        [.. PuzzlePieceKind.All.Where(static kind => kind.LessonStageNoLimit == null).Select(static kind => kind.Type)];

    /// <summary>
    /// These can become due although their flag is set: after 4 failures in a row not yet, after 5
    /// they do, as long as IsOccurredTutorial is false for them.
    /// </summary>
    private static readonly PuzzlePieceType[] RE_TUTORIAL_PIECE_TYPE_LIST =
        [PuzzlePieceType.BasicProductionPiece, PuzzlePieceType.DurabilityQuotaPiece];

    private static PuzzleDataAccessor PuzzleData => UserDataAccessorManager.PuzzleDataAccessor;

    public static int GetUsableSupportItemStageNo(PuzzleSupportItemTypes supportItemType) => supportItemType switch
    {
        PuzzleSupportItemTypes.SupportItem1 => 12,
        PuzzleSupportItemTypes.SupportItem2 => 16,
        PuzzleSupportItemTypes.SupportItem3 => 20,
        _ => 0,
    };

    /// <summary>
    /// The presenter compares this with the stage number for equality, so a new tool left at 0
    /// would get no lesson on stages counted from 1.
    /// </summary>
    public static int GetUsableSubItemStageNo(PuzzleSubItemType subItemType) => subItemType switch
    {
        PuzzleSubItemType.EraseOnePiece => 7,
        PuzzleSubItemType.EraseCrossPieces => 28,
        PuzzleSubItemType.SwapPieces => 34,
        _ => 0,
    };

    /// <summary>The last stage on which the piece is explained.</summary>
    public static int GetPieceStageNoLimit(PuzzlePieceType pieceType) => PuzzlePieceKind.Of(pieceType).LessonStageNoLimit ?? int.MaxValue;

    /// <summary>
    /// The limit is inclusive: a hidden object is explained on stage 5 but no longer on stage 6.
    /// </summary>
    public static int GetEtcGimmickStageNoLimit(PuzzleEtcGimmickType gimmickType) =>
        gimmickType == PuzzleEtcGimmickType.HiddenObject ? 5 : int.MaxValue;

    /// <summary>The first gimmick of the stage that the player has not met; None when there is none.</summary>
    public static PuzzleEtcGimmickType FindDueEtcGimmick(PuzzleStageSetting setting) => Enum.GetValues<PuzzleEtcGimmickType>().FirstOrDefault(
        type => type is not (PuzzleEtcGimmickType.None or PuzzleEtcGimmickType.UniqueSpawn)
            && setting.StageNo <= GetEtcGimmickStageNoLimit(type)
            && PuzzleStageSettingUtility.ContainsEtcGimmick(setting, type)
            && !PuzzleData.IsEnabledEtcGimmickTutorialFlag(type));

    /// <summary>The first piece of the stage that needs explaining; None when there is none.</summary>
    public static PuzzlePieceType FindDuePiece(PuzzleStageSetting setting, int continuousFailureCount) =>
        Enum.GetValues<PuzzlePieceType>().Except(IGNORE_TUTORIAL_PIECE_TYPE_LIST).FirstOrDefault(type =>
            setting.StageNo <= GetPieceStageNoLimit(type)
            && PuzzleStageSettingUtility.ContainsPiece(setting, type)
            && (!PuzzleData.IsEnabledPieceTutorialFlag(type)
                || (RE_TUTORIAL_PIECE_TYPE_LIST.Contains(type)
                    && !PuzzleData.IsOccurredTutorial(type)
                    && continuousFailureCount >= RetutorialPieceLimit)));

    public static List<Vector2Int> GetEtcGimmickPositions(PuzzleStage stage, PuzzleEtcGimmickType gimmickType)
    {
        // Area gimmicks know their own cells and are asked first. Only the others are looked up
        // among the floors and slot types.
        if (stage.AreaGimmick.TryGetPositions(gimmickType, out var positions))
        {
            return positions;
        }

        var floors = stage.TurnEndProcessorPlayer.FloorGimmick;
        // A gimmick without a case gives an empty list, for which the presenter shows no lesson. A
        // new gimmick needs a case here unless AreaGimmick knows it.
        return gimmickType switch
        {
            PuzzleEtcGimmickType.HiddenObject or PuzzleEtcGimmickType.HiddenSniperObject => floors.GetHiddenFloorPositionList(),
            PuzzleEtcGimmickType.BreedingFloor => floors.GetBreedingFloorPositionList() ?? [],
            PuzzleEtcGimmickType.HiddenObjectArea => floors.GetHiddenObjectAreaPositionList(),
            PuzzleEtcGimmickType.DamageReleaseSlot => Cells(PuzzleSlotType.DamageReleaseSlot, PuzzleSlotType.TransparentDamageReleaseSlot),
            PuzzleEtcGimmickType.DamageReleasePassThroughSlot => Cells(PuzzleSlotType.DamageReleasePassThroughSlot),
            PuzzleEtcGimmickType.TransparentCoverSlot => Cells(PuzzleSlotType.TransparentCoverSlot),
            PuzzleEtcGimmickType.ColorChangeSlot => Cells(PuzzleSlotType.ColorChangeSlot),
            _ => [],
        };

        // Joins the slots of several types into one list, as DamageReleaseSlot needs for its plain
        // and transparent forms.
        List<Vector2Int> Cells(params PuzzleSlotType[] slotTypes) =>
            [.. slotTypes.SelectMany(type => stage.SlotSet.GetSlotList(type)).Select(static slot => slot.Position)];
    }

    /// <summary>
    /// The enum name becomes part of the key, so TreeMatch reads UI_PUZZLE_TUTORIAL_TREEMATCH.
    /// Renaming a member changes which text is found.
    /// </summary>
    public static string GetBasicOperationMessage(PuzzleBasicOperationType type) => GetMessage($"{type}");

    public static string GetPieceTutorialMessage(PuzzlePieceType pieceType) => GetMessage($"{pieceType}_MESSAGE");

    public static string GetEtcGimmickTutorialMessage(PuzzleEtcGimmickType gimmickType) => GetMessage($"{gimmickType}_MESSAGE");

    /// <summary>
    /// Written out because these keys have underscores between words, which GetMessage would not
    /// produce: EraseOnePiece would become ERASEONEPIECE. Any type not listed gets the swap text.
    /// </summary>
    public static string GetSubItemTutorialMessage(PuzzleSubItemType subItemType) => StringMasterData.Get(subItemType switch
    {
        PuzzleSubItemType.EraseOnePiece => "UI_PUZZLE_TUTORIAL_SUB_ITEM_ERASE_ONE_PIECE_MESSAGE",
        PuzzleSubItemType.EraseCrossPieces => "UI_PUZZLE_TUTORIAL_SUB_ITEM_ERASE_CROSS_PIECE_MESSAGE",
        _ => "UI_PUZZLE_TUTORIAL_SUB_ITEM_SWAP_PIECE_MESSAGE",
    });

    public static string GetSupportItemTutorialMessage(PuzzleSupportItemTypes supportItemType) => StringMasterData.Get(supportItemType switch
    {
        PuzzleSupportItemTypes.SupportItem1 => "UI_PUZZLE_TUTORIAL_SUPPORT_ITEM1_MESSAGE",
        PuzzleSupportItemTypes.SupportItem2 => "UI_PUZZLE_TUTORIAL_SUPPORT_ITEM2_MESSAGE",
        _ => "UI_PUZZLE_TUTORIAL_SUPPORT_ITEM3_MESSAGE",
    });

    private static string GetMessage(string name)
    {
        // The invariant form keeps keys the same on every device. Under Turkish rules, for
        // example, an i would become a dotted capital and miss the key.
        var key = KeyPrefix + name.ToUpperInvariant();
        // A missing text gives an empty string, which the presenter takes as a sign to skip a
        // gimmick's lesson.
        return MasterDataAccessor.StringMasterData.HasKey(key) ? StringMasterData.Get(key) : "";
    }
}
