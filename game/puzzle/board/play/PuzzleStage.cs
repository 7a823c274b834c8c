namespace Brindlecourt;

/// <summary>The board in play.</summary>
public sealed class PuzzleStage : Behaviour
{
    public PuzzleSlotSet SlotSet { get; private set; } = null!;
}
