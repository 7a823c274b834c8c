using Brindlecourt.Engine;

namespace Brindlecourt.Bench;

/// <summary>A scene of the game that has come to rest in front of a new player.</summary>
internal static class GameScene
{
    private const float SecondsToRest = 10f;

    public static IDisposable Show(string name)
    {
        var world = new World();
        AtStartupInitializer.Initialize();
        PackedStageArchives.PutInPlaceOfDownloads();
        Scenes.Load(name);
        while (Time.Now < SecondsToRest)
        {
            world.Step(Time.LongestFrame);
        }

        return world;
    }
}
