namespace Brindlecourt;

/// <summary>Explains what is new on the board. There is no tutorial yet.</summary>
public sealed class PuzzleTutorialPresenter : Behaviour
{
    /// <summary>Stages lost one after the other, since the program started.</summary>
    public static int ContinuousFailureCount { get => ThisRun.ContinuousFailureCount; private set => ThisRun.ContinuousFailureCount = value; }

    private static RunValues ThisRun => RunState.Of<RunValues>();

    public static void IncreaseContinuousFailureCount() => ContinuousFailureCount++;

    public static void ResetContinuousFailureCount() => ContinuousFailureCount = 0;

    /// <param name="changeOperable">True while the player is asked to do something on the board.</param>
    /// <param name="callback">The player knows enough.</param>
    public void PlayIfNeeded(Action<bool> changeOperable, Action callback) => callback();

    private sealed class RunValues
    {
        public int ContinuousFailureCount { get; set; }
    }
}
