/*
 * Tells how much of a goal's kind a stage can deliver, and whether the flow ever stops.
 * StageRules.Check holds a goal's number against Count and lets it pass if IsEndless is true;
 * CheckGimmicks asks both as well. Count prefers the game's own reckoning and adds its own only
 * where that finds nothing. IsEndless looks at what spawns or is made instead. No result is kept,
 * so each call reads the stage as it is then.
 */
namespace Brindlecourt.Content;

/// <summary>What a stage has to offer to its goals.</summary>
internal sealed class StageSupply(PuzzleStageSetting stage)
{
    private PuzzlePieceSpawnSetting Spawn => stage.PieceSpawnSetting;

    /// <summary>How many lie there at the start or are sure to come.</summary>
    public int Count(PuzzleGoalType goalType)
    {
        // Num starts at 0 and Init fills it from the stage, so a number above 0 is the game's own
        // count and wins.
        var counted = new PuzzleGoalInfo(goalType) { Num = 0 };
        counted.Init(stage);
        // At 0 the kind is counted here. Two suitcases on the board and one area give 2 +
        // PIECE_NUM. A goal without a piece of its own gives 0.
        return counted.Num > 0 ? counted.Num : goalType switch
        {
            PuzzleGoalType.HiddenObject => stage.HiddenSetting.HiddenObjectNum,
            PuzzleGoalType.BreedingFloor => stage.BreedingFloorSetting.PositionList.Count,
            PuzzleGoalType.FallingQuotaPiece => CountPieces(PuzzlePieceType.FallingQuotaPiece)
                + (stage.FallingQuotaPieceAreaSetting.AreaInfos.Count * PuzzleFallingQuotaPieceArea.PIECE_NUM),
            _ => PuzzlePieceUtility.ExistGoalPiece(goalType) ? CountPieces(PuzzlePieceUtility.GoalTypeToPieceType(goalType)) : 0,
        };
    }

    /// <summary>Whether more keep falling in or being made.</summary>
    public bool IsEndless(PuzzleGoalType goalType) => goalType switch
    {
        PuzzleGoalType.BasicPiece or PuzzleGoalType.Bomb or PuzzleGoalType.OneColorEraser => true,
        PuzzleGoalType.RisingPiece => Spawn.RisingPieceSpwanPositionList.Count > 0,
        PuzzleGoalType.AutoMovePiece =>
            Spawn.MaxPopNumSetting.AutoMovePieceMaxNum > 0 && PuzzleStageSettingUtility.ContainsPiece(stage, PuzzlePieceType.AutoMovePiece),
        PuzzleGoalType.SemiPermanentQuotaPiece => Count(goalType) > 0,
        PuzzleGoalType.TransparentCoverSlot => stage.TransparentCoverProductionAreaSetting.InfoList.Count > 0,
        _ => PuzzlePieceUtility.ExistGoalPiece(goalType) && Comes(PuzzlePieceUtility.GoalTypeToPieceType(goalType)),
    };

    /// <summary>Whether the kind falls in, by itself or inside surprises.</summary>
    private bool Comes(PuzzlePieceType kind) => Falls(kind) || (Falls(PuzzlePieceType.InclusionPiece)
        && stage.InclusionPieceContentsSetting.InfoList.Exists(
            info => info.Ratio > 0f && $"{info.ContentsType}".StartsWith($"{kind}", StringComparison.Ordinal)));

    /// <summary>
    /// Caps are left out here: a kind with a ratio but no cap still counts as falling, and Check
    /// reports the missing cap by itself. A unique type without piece info matches no kind.
    /// </summary>
    private bool Falls(PuzzlePieceType kind) =>
        Spawn.SpawnRatioSetting.InfoList.Exists(info => info.Ratio > 0f && PuzzlePieceUtility.SpwanPieceTypeToPieceType(info.PieceType) == kind)
        || Spawn.UniqueSpawnInfoList.Exists(info => !info.IsExcepted && PuzzlePieceInfo.UniqueSpawnTypeToInfo(info.UniqueSpawnType)?.PieceType == kind);

    private int CountPieces(PuzzlePieceType kind) => stage.SlotSetting.GetPieceInfoList(kind).Count;
}
