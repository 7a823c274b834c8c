namespace Brindlecourt.Tests;

/// <summary>What a board needs around it, without a puzzle scene.</summary>
internal static class PuzzleSceneParts
{
    private static bool _isContentOpen;

    public static void Make()
    {
        OpenContent();
        Templates.Make("Prefab/Common/CommonSpriteProvider");
        Templates.Make("Prefab/Puzzle/PuzzleBoardServices");
    }

    /// <summary>Only once: opened again, it would read all pictures again.</summary>
    public static void OpenContent()
    {
        if (!_isContentOpen)
        {
            GameContent.Open();
            _isContentOpen = true;
        }
    }
}
