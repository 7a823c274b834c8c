namespace Brindlecourt;

public static class LoopPlayer
{
    /// <summary>Repeats a step as long as it returns true, but <paramref name="loopLimit"/> times at most.</summary>
    /// <param name="errorMessage">Says at the place of the call what it would mean to reach the limit. Nobody is told.</param>
    public static void PlayBoolAction(Func<bool> action, string errorMessage, int loopLimit = 100)
    {
        for (var i = 0; i < loopLimit && action(); i++)
        {
        }
    }
}
