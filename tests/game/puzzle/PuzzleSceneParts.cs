namespace Brindlecourt.Tests;

/// <summary>What a board needs around it, without a puzzle scene.</summary>
internal static class PuzzleSceneParts
{
    public static void Make()
    {
        GameContent.Open();
        Templates.Make("Prefab/Common/CommonSpriteProvider");
        Templates.Make("Prefab/Puzzle/PuzzleBoardServices");
    }
}
