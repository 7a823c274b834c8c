using Brindlecourt.Engine;

namespace Brindlecourt.Bench;

/// <summary>Goes from the title to the home, to a stage and back, again and again, to show whether memory piles up.</summary>
internal static class SceneRounds
{
    public const int Rounds = 10;

    private const int FramesToRest = 30;

    public static IEnumerable<(string Scene, int Round, double TextureMegabytes, double ObjectMegabytes)> Walk(Race race)
    {
        using var world = GameScene.Show(SceneName.Title);
        for (var round = 1; round <= Rounds; round++)
        {
            foreach (var scene in new[] { SceneName.MyRoom, SceneName.Puzzle, SceneName.Title })
            {
                SceneNavigator.Instance.Change(scene);
                for (var frames = 0; frames < FramesToRest; frames = SceneNavigator.Instance.IsTransition ? 0 : frames + 1)
                {
                    race.ShowFrame(Time.LongestFrame);
                }

                yield return (scene, round, Memory.TextureMegabytes, GC.GetTotalMemory(forceFullCollection: true) / 1e6);
            }
        }
    }
}
