/*
 * Rates the cells of a board and draws the targets of one shot from them. GetTargetSlotList sends
 * each cell through Consider, which files it as weighted, as unweighted or not at all; weighted
 * cells are drawn first, and the others only fill what is left. Cells that planes already fly at
 * are passed over, so a shot's planes must be on the flying list before another chooser runs. The
 * collections are not cleared, so each list of targets needs a new chooser.
 */
namespace Brindlecourt;

/// <summary>Chooses the cells that the planes of one shot fly at.</summary>
/// <param name="sniperPiece">Who shoots; none for a shot that comes from no cell.</param>
public sealed class PuzzleSniperTargetChooser(PuzzleStage stage, PuzzleSniperGimmickTargetSetting setting, PuzzlePiece? sniperPiece)
{
    private readonly Dictionary<PuzzleSlot, float> _priorityDict = [];
    private readonly List<PuzzleSlot> _unweightedSlotList = [];
    private readonly Dictionary<PuzzlePieceType, float> _pieceNumDict = [];
    /// <summary>
    /// Cells of areas that already have an entry, so that an area of four cells is weighed once,
    /// not four times.
    /// </summary>
    private readonly HashSet<Vector2Int> _ignorePositions = [];

    /// <summary>Where a plane without a target flies, to hit nothing.</summary>
    public static PuzzleSlot GetBlankShotTarget(PuzzleStage stage)
    {
        var slots = stage.SlotSet.GetSlotList(PuzzleSlotType.Normal);
        // A board without normal cells falls back on cells of every type, since the draw below
        // needs something to draw from.
        if (slots.Count == 0)
        {
            slots = [.. Enum.GetValues<PuzzleSlotType>().SelectMany(stage.SlotSet.GetSlotList)];
        }

        // Planes of the same shot count too, as each is on the flying list before the next is
        // prepared. When all cells are taken, one is shared.
        var freeSlots = slots.FindAll(static slot => !PuzzleSniperPieceBulletShooter.IsTargetSlot(slot));
        return (freeSlots.Count > 0 ? freeSlots : slots).GetAtRandom();
    }

    /// <summary>Different cells, drawn by their priority; fewer than asked for when the board has no more.</summary>
    public List<PuzzleSlot> GetTargetSlotList(int num)
    {
        stage.SlotSet.ExecuteActionInAllSlot(Consider);
        var targets = new List<PuzzleSlot>();
        while (targets.Count < num && _priorityDict.Count > 0)
        {
            targets.Add(ProbabilityCalculator.DetermineFromDict(_priorityDict));
            // Taken out once drawn, so that no cell comes up twice.
            _priorityDict.Remove(targets[^1]);
        }

        while (targets.Count < num && _unweightedSlotList.Count > 0)
        {
            targets.Add(_unweightedSlotList.GetAndRemoveAtRandom());
        }

        return targets;
    }

    private void Consider(PuzzleSlot? slot)
    {
        if (slot == null || PuzzleSniperPieceBulletShooter.IsTargetSlot(slot) || _ignorePositions.Contains(slot.Position))
        {
            return;
        }

        // Semi-permanently locked cells count only through an area; under any other lock but
        // NoDamageBlast a cell is left out.
        if (PuzzleSlotUtility.IsSemiPermanentLock(slot))
        {
            ConsiderArea(slot);
        }
        else if (!slot.IsLocked || slot.CurrentLockType == PuzzleSlotLockType.NoDamageBlast)
        {
            ConsiderCell(slot);
        }
    }

    /// <summary>An area is one target, however many cells it has.</summary>
    private void ConsiderArea(PuzzleSlot slot)
    {
        foreach (var type in Enum.GetValues<PuzzleEtcGimmickType>())
        {
            // The first type in enum order that has a priority and covers the cell decides; the
            // cell met first stands for the area.
            if (setting.GetPriority(type) is > 0 and var priority
                && stage.AreaGimmick.TryGetTargetPositions(type, slot.Position, out var positions))
            {
                _priorityDict[slot] = priority;
                _ignorePositions.UnionWith(positions);
                return;
            }
        }
    }

    private void ConsiderCell(PuzzleSlot slot)
    {
        var slotPriority = slot switch
        {
            PuzzleDamageReleasePassThroughSlot { IsNotRelease: true } => setting.DamageReleasePassThroughSlotPriority,
            PuzzleTransparentCoverSlot { IsReleased: false } => setting.TransparentCoverSlotPriority,
            _ => 0,
        };
        // A cell still to be released is rated by itself, without a look at its piece; if its
        // priority is zero, the piece decides.
        if (slotPriority > 0)
        {
            _priorityDict[slot] = slotPriority;
        }
        else if (!IsTarget(slot.Piece))
        {
            return;
        }
        else if (GetPriority(slot) is > 0f and var priority)
        {
            _priorityDict[slot] = priority;
        }
        else
        {
            _unweightedSlotList.Add(slot);
        }
    }

    private bool IsTarget(PuzzlePiece? piece) => piece switch
    {
        null => false,
        PuzzleDurabilitySniperPiece => sniperPiece is not PuzzleDurabilitySniperPiece,
        PuzzleSemiPermanentQuotaPiece => PuzzlePieceFlyer.ExistGoal(piece),
        PuzzleColorChangePiece wool => wool.IsChanged,
        PuzzleSwitchingQuotaPiece cuckoo => cuckoo.IsOpen,
        _ => !PuzzleSniperGimmickTargetSetting.IGNORE_TARGET_PIECE_TYPE_LIST.Contains(piece.PieceType),
    };

    /// <summary>
    /// Adds what the floor, a falling quota piece above and the cell's own pieces are worth. A
    /// type's priority is split among its pieces on the board, so the last few draw more: 10 plus
    /// 20 for a goal gives 5 each for 6 pieces, but 15 each for 2.
    /// </summary>
    private float GetPriority(PuzzleSlot slot)
    {
        if (slot.Piece is PuzzleTogetherDisappearPiece { IsChanged: true })
        {
            // Zero puts the cell on the unweighted list, whatever floor lies under it.
            return 0f;
        }

        var floorGimmick = stage.TurnEndProcessorPlayer.FloorGimmick;
        var priority = floorGimmick.ExistHiddenFloor(slot.Position) ? setting.GetHiddenFloorPriority(floorGimmick, slot.Position) : 0f;
        if (floorGimmick.ExistBreedingFloor(slot.Position))
        {
            priority += (float)setting.BreedingFloorPriority / floorGimmick.GetBreedingFloorNum();
        }

        if (PuzzleSlotUtility.SlotToPieceType(GetUpperSlot(slot)) == PuzzlePieceType.FallingQuotaPiece)
        {
            priority += setting.UnderFallingQuotaPiecePriority / CountPieces(PuzzlePieceType.FallingQuotaPiece);
        }

        foreach (var piece in PuzzleSlotUtility.GetAllPiece(slot))
        {
            var goalPriority = PuzzlePieceFlyer.ExistGoal(piece) ? setting.GoalPiecePriority : 0;
            priority += (setting.GetPriority(piece.PieceType) + goalPriority) / CountPieces(piece.PieceType);
        }

        return priority;
    }

    /// <summary>The cell whose piece would fall into this one.</summary>
    private PuzzleSlot? GetUpperSlot(PuzzleSlot slot)
    {
        // Climbs past cells that can hold no piece but let one through; null means that the board
        // ended first.
        var upperSlot = stage.SlotSet.GetSlot(slot.Position with { Y = slot.Position.Y + 1 });
        return upperSlot != null && !PuzzleSlotUtility.CanPutPiece(upperSlot) && PuzzleSlotUtility.CanPassPiece(upperSlot.SlotType)
            ? GetUpperSlot(upperSlot)
            : upperSlot;
    }

    /// <summary>
    /// Counted once per type and kept; a float, so that the shares keep their fractions.
    /// </summary>
    private float CountPieces(PuzzlePieceType pieceType)
    {
        if (!_pieceNumDict.TryGetValue(pieceType, out var num))
        {
            num = _pieceNumDict[pieceType] = stage.CountPieces(pieceType);
        }

        return num;
    }
}
