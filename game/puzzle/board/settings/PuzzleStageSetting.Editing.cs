using static Brindlecourt.PuzzlePieceType;

namespace Brindlecourt;

/// <summary>How a stage is made. Doing the same thing to a cell a second time undoes it.</summary>
public sealed partial class PuzzleStageSetting
{
    /// <summary>Gives a cell another kind and one piece.</summary>
    /// <param name="shouldCheckSame">Whether a cell that has the kind turns ordinary again, and an ordinary one into none.</param>
    public PuzzleSlotInfo ChangeSlotInfo(
        PuzzleSlotType slotType, Vector2Int position, PuzzlePieceType pieceType, int intValue, bool shouldCheckSame)
    {
        if (shouldCheckSame && SlotSetting.GetSlotInfo(position)?.SlotType == slotType)
        {
            return SlotSetting.AddInfo(slotType == PuzzleSlotType.Normal
                ? new PuzzleSlotInfo(PuzzleSlotType.NotPut, position, None)
                : new PuzzleSlotInfo(PuzzleSlotType.Normal, position, RandomMatchingPiece));
        }

        var info = new PuzzleSlotInfo(slotType, position, pieceType);
        if (slotType is PuzzleSlotType.DamageReleaseSlot or PuzzleSlotType.DamageReleasePassThroughSlot
            or PuzzleSlotType.TransparentCoverSlot or PuzzleSlotType.ColorChangeSlot)
        {
            info.IntValue = intValue;
        }

        return SlotSetting.AddInfo(info);
    }

    /// <summary>What lies in a cell; an empty cell is made where there is none.</summary>
    public PuzzlePieceInfoSet GetPieceInfoSet(Vector2Int position)
    {
        var slotInfo = SlotSetting.GetSlotInfo(position);
        return (slotInfo ?? SlotSetting.AddInfo(new PuzzleSlotInfo(PuzzleSlotType.Normal, position, None))).PieceInfoSet;
    }

    /// <summary>Puts a piece or a block into a cell that can hold it. Other cells stay as they are.</summary>
    public void ChangePieceSetting(Vector2Int position, PuzzlePieceInfo pieceInfo, bool shouldCheckSame)
    {
        if (SlotSetting.GetSlotInfo(position) is not { } slotInfo
            || FallingQuotaPieceAreaSetting.IsContains(position)
            || HiddenSetting.IsAreaTargetSlotPosition(position))
        {
            return;
        }

        var stack = slotInfo.PieceInfoSet;
        if (slotInfo.SlotType != PuzzleSlotType.AutoMovePieceSlot)
        {
            if (PuzzleSlotUtility.CanPutPiece(slotInfo) && pieceInfo.PieceType != AutoMovePiece)
            {
                stack.ChangeInfo(PuzzlePieceInfo.Clone(pieceInfo), shouldCheckSame);
            }
        }
        else if (pieceInfo.PieceType is AutoMovePiece or None)
        {
            stack.Init(stack.TopPieceType == AutoMovePiece ? new PuzzlePieceInfo(None) : pieceInfo);
        }
    }

    /// <summary>Builds a wall on one side of a cell, or takes it away.</summary>
    public void ChangeMoatState(Vector2Int position, DirectionType directionType)
    {
        if (!MoatSetting.RemoveInfoIfneeded(position, DirectionTypeUtility.GetAdvancedVector2Int(position, directionType, 1)))
        {
            MoatSetting.AddInfo(new PuzzleMoatInfo(position, directionType));
        }
    }

    public void AddRemoveWarpSetting(Vector2Int entrance, Vector2Int exit) => WarpSetting.Add(entrance, exit);

    public bool RemoveWarpSettingIfNeeded(Vector2Int entrance) => WarpSetting.RemoveFromEntranceIfNeeded(entrance);

    /// <summary>Hides an object, or takes away those that lie in its place. All that are left become a goal.</summary>
    public void ChangeHiddenObjectSetting(Vector2Int position, int sizeNo, DirectionType directionType)
    {
        HiddenSetting.ChangeHiddenObjectSetting(position, sizeNo, directionType);
        GoalSetting.RemoveHiddenObjectGoal();
        if (HiddenSetting.HiddenObjectNum > 0)
        {
            GoalSetting.AddInfo(new PuzzleGoalInfo(PuzzleGoalType.HiddenObject) { Num = HiddenSetting.HiddenObjectNum });
        }
    }
}
