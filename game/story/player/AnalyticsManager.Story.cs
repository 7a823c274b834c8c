namespace Brindlecourt;

/// <summary>How a scene was read.</summary>
public sealed partial class AnalyticsManager
{
    public void SendStoryEvent(string storyKey, bool skipped, string selections)
    {
        var stories = MasterDataAccessor.StoryConditionMaster;
        if (stories.GetInfo(storyKey) is not { } story)
        {
            return;
        }

        SendEvent("read_story",
        [
            new("story_id", storyKey),
            new("is_skipped", skipped),
            new("selected_options", selections),
            new("used_stars", UserDataAccessorManager.StoryProgressDataAccessor.CalcStoryCost(story)),
            new("changed_room", stories.IsLastStory(story)),
        ]);
    }
}
