namespace Brindlecourt;

/// <summary>How far the player has come in the stages.</summary>
public sealed class PuzzleDataAccessor
{
    /// <summary>The first stage that is not cleared yet.</summary>
    public int CurrentStageNo { get; private set; } = 1;

    /// <summary>The stage to play again when all are cleared.</summary>
    public int ExtraStageNo => 1;

    public void IncreaseCurrentStageNo(int num) => CurrentStageNo += num;
}
