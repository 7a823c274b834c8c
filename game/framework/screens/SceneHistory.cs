namespace Brindlecourt;

/// <summary>Where the player came from.</summary>
public static class SceneHistory
{
    public static string PreviousScene { get; private set; } = "";

    public static void AddHistory(string sceneName) => PreviousScene = sceneName;
}
