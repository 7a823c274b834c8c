/*
 * Holds the strings that SceneNavigator hands to Scenes.Load and compares with the current scene's
 * name, where Puzzle selects the puzzle fader.
 */
namespace Brindlecourt;

/// <summary>The scenes of the game.</summary>
public static class SceneName
{
    public const string First = "InitialScene";
    public const string LanguageSelect = "LanguageSelectScene";
    public const string Title = "TitleScene";
    public const string MyRoom = "MyRoomScene";
    public const string Puzzle = "PuzzleScene";
    public const string StoryReplay = "StoryReplayScene";
}
