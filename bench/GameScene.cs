using Brindlecourt.Engine;

namespace Brindlecourt.Bench;

/// <summary>A scene of the game that has come to rest in front of the player.</summary>
internal static class GameScene
{
    private const float SecondsToRest = 10f;

    /// <param name="lastStory">It and all before it are finished; a new player's home would begin with a story.</param>
    public static IDisposable Show(string name, string lastStory = "hall03")
    {
        var world = new World();
        AtStartupInitializer.Initialize();
        PackedStageArchives.PutInPlaceOfDownloads();
        FinishStoriesUpTo(lastStory);
        Scenes.Load(name);
        while (Time.Now < SecondsToRest || World.Find<MyRoomView>() is { IsUiShown: false })
        {
            world.Step(Time.LongestFrame);
        }

        return world;
    }

    private static void FinishStoriesUpTo(string lastStory) => SaveFileCache.SaveTogether(() =>
    {
        var (stories, progress) = (MasterDataAccessor.StoryConditionMaster, UserDataAccessorManager.StoryProgressDataAccessor);
        foreach (var story in stories.InfoList.TakeWhile(story => story.StoryKey != lastStory).Append(stories.GetInfo(lastStory)!))
        {
            progress.FinishStory(story.StoryKey);
            if (stories.IsLastStory(story))
            {
                progress.SetRoomClearAnimationPlayed(story.RoomKey);
            }
        }
    });
}
