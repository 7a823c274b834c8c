/*
 * Holds a single scene name, overwritten by each AddHistory; SceneNavigator stores the current
 * scene there just before it loads the next one.
 */
namespace Brindlecourt;

/// <summary>Where the player came from.</summary>
public static class SceneHistory
{
    public static string PreviousScene { get => ThisRun.PreviousScene; private set => ThisRun.PreviousScene = value; }

    private static RunValues ThisRun => RunState.Of<RunValues>();

    public static void AddHistory(string sceneName) => PreviousScene = sceneName;

    private sealed class RunValues
    {
        public string PreviousScene { get; set; } = "";
    }
}
