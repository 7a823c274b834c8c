namespace Brindlecourt;

/// <summary>The drawers of a board. At the end of a turn those that nothing has hit slide back, and then their belts move.</summary>
public sealed class PuzzleDamageReleaseSlotSet : PuzzleBeltConveyorMovingPlayer
{
    private readonly List<PuzzleDamageReleaseSlot> _slotList;

    public PuzzleDamageReleaseSlotSet(PuzzleStage stage, Action callback)
        : base(stage, callback, [PuzzleSlotType.DamageReleaseSlot, PuzzleSlotType.TransparentDamageReleaseSlot])
    {
        _slotList = [.. stage.SlotSet.GetSlotList(PuzzleSlotType.DamageReleaseSlot).Cast<PuzzleDamageReleaseSlot>()];
        foreach (var slot in _slotList)
        {
            slot.Released += _ => stage.StartFallingPieceDecision();
            if (!_moverList.Exists(mover => mover.TargetSlot == slot))
            {
                slot.SetNotMove();
            }
        }
    }

    public override bool ExistProcess() => base.ExistProcess() || _slotList.Exists(static slot => !slot.IsReleased);

    protected override void PlayProcess()
    {
        _slotList.ForEach(static slot => slot.DeclineIfNeeded());
        if (base.ExistProcess())
        {
            base.PlayProcess();
        }
        else
        {
            Finish();
        }
    }
}
