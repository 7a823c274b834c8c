namespace Brindlecourt;

/// <summary>Moves all belts of the board one cell on. The cells themselves move; floors and walls stay where they are.</summary>
public class PuzzleBeltConveyorMovingPlayer : PuzzleTurnEndProcessor
{
    protected readonly List<PuzzleBeltConveyorMover> _moverList;

    public PuzzleBeltConveyorMovingPlayer(PuzzleStage stage, Action callback)
        : this(stage, callback, [PuzzleSlotType.BeltConveyor, PuzzleSlotType.TransparentBeltConveyor])
    {
    }

    /// <param name="slotTypes">The kinds of cells that ride.</param>
    protected PuzzleBeltConveyorMovingPlayer(PuzzleStage stage, Action callback, PuzzleSlotType[] slotTypes)
        : base(stage, callback)
    {
        var slots = slotTypes.SelectMany(stage.SlotSet.GetSlotList).Cast<PuzzleBeltConveyorSlot>().ToList();
        _moverList = [.. slots.Where(slot => IsOnLoop(slot, slots)).Select(slot => new PuzzleBeltConveyorMover(stage, slot))];
    }

    public override bool ExistProcess() => _moverList.Count > 0;

    protected override void PlayProcess()
    {
        var adjustValue = PuzzleAdjustValue.Instance;
        _moverList.ForEach(static mover => mover.Begin());
        _stage.Object.ChangeValue(0f, 1f, adjustValue.BeltConveyorTime, progress => _moverList.ForEach(mover => mover.Update(progress)))
            .With(adjustValue.BeltConveyorAnimationCurve)
            .OnEnd(Arrive);
    }

    /// <summary>A belt that does not lead back to its start stands still, or its trays would pile up in one cell.</summary>
    private static bool IsOnLoop(PuzzleBeltConveyorSlot slot, List<PuzzleBeltConveyorSlot> slots)
    {
        var current = slot;
        for (var i = 0; i < slots.Count && current != null; i++)
        {
            var next = current.RelatedPosition;
            current = slots.Find(other => other.Position == next);
            if (current == slot)
            {
                return true;
            }
        }

        return false;
    }

    private void Arrive()
    {
        var slots = _moverList.ConvertAll(static mover => mover.TargetSlot);
        var positionRelationshipDict = slots.ToDictionary(static slot => slot.Position, static slot => slot.RelatedPosition);
        _moverList.ForEach(static mover => mover.Finish());
        slots.ForEach(slot => slot.UpdatePosition(positionRelationshipDict));
        _stage.SlotSet.UpdateSlotPositions();
        Finish();
    }
}
