namespace Brindlecourt;

/// <summary>Whether the player can still do something: a swap that matches, a tap on a bomb, or a swap of an eraser.</summary>
public static partial class MoveablePieceChecker
{
    /// <summary>Whether the stage starts with a piece in the cell that the player can move.</summary>
    public static bool CanReplacePiece(Vector2Int targetPosition, PuzzleStageSetting stageSetting) =>
        stageSetting.SlotSetting.GetSlotInfo(targetPosition) is { } slotInfo
        && PuzzleSlotUtility.CanTouch(slotInfo)
        && PuzzlePieceUtility.CanReplace(slotInfo.PieceInfoSet.TopPieceType);

    public static bool CanReplace(Vector2Int fromPosition, Vector2Int toPosition, PuzzleStageSetting stageSetting) =>
        !stageSetting.ConditionReleaseAreaSetting.InRange(fromPosition)
        && !stageSetting.ConditionReleaseAreaSetting.InRange(toPosition)
        && !stageSetting.MoatSetting.ExistMoat(fromPosition, toPosition)
        && CanReplacePiece(fromPosition, stageSetting)
        && CanReplacePiece(toPosition, stageSetting);

    /// <summary>Whether the stage starts with a bomb that a tap sets off.</summary>
    public static bool ExistEnableBombSlot(PuzzleStageSetting stageSetting) => stageSetting.SlotSetting.InfoList.Any(slotInfo =>
        slotInfo.PieceInfoSet.TopPieceType == PuzzlePieceType.Bomb
        && !stageSetting.ConditionReleaseAreaSetting.InRange(slotInfo.Position)
        && PuzzleSlotUtility.CanTouch(slotInfo));

    /// <summary>Whether the stage starts with a one-colour eraser beside something that it can be swapped with.</summary>
    public static bool ExistOneColorEraserSlot(PuzzleStageSetting stageSetting)
    {
        return stageSetting.SlotSetting.InfoList
            .Where(slotInfo => slotInfo.PieceInfoSet.TopPieceType == PuzzlePieceType.OneColorEraser)
            .Any(slotInfo => Enum.GetValues<DirectionType>().Any(directionType => IsTarget(slotInfo.Position, directionType)));

        bool IsTarget(Vector2Int position, DirectionType directionType)
        {
            var neighbor = DirectionTypeUtility.GetAdvancedVector2Int(position, directionType, 1);
            return CanReplace(position, neighbor, stageSetting)
                && stageSetting.SlotSetting.GetSlotInfo(neighbor)!.PieceInfoSet.TopPieceType is var pieceType
                && (PuzzlePieceUtility.IsMatchingPieceType(pieceType) || pieceType
                    is PuzzlePieceType.RandomMatchingPiece or PuzzlePieceType.OneColorEraser or PuzzlePieceType.ObstaclePiece);
        }
    }
}
