namespace Brindlecourt;

/// <summary>What the spawn tables ask of the running stage's goals.</summary>
public interface IPuzzleSpawnGoals
{
    /// <summary>The goals with which the stage started.</summary>
    PuzzleGoalSetting OriginalGoalSetting { get; }

    /// <summary>How many are still to be collected; -1 when the stage has no such goal.</summary>
    int GetGoalNum(PuzzleGoalType goalType);
}
