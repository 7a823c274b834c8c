namespace Brindlecourt;

/// <summary>How far the player has come in the story: the steps paid, the rewards received, and what is on offer now.</summary>
public sealed partial class StoryProgressDataAccessor
{
    private readonly UserDataFamily<string, StoryProgressData> _storyProgress =
        new(StoryProgressData.GetSaveKey, static storyKey => new StoryProgressData(storyKey));

    private readonly UserDataObject<string> _justFinishedStory = new(UserDataKey.JUST_FINISHED_STORY, "");

    private readonly UserDataFamily<(string RoomKey, int Progress), StoryRewardData> _rewardFlags = new(
        static reward => StoryRewardData.GetSaveKey(reward.RoomKey, reward.Progress),
        static reward => new StoryRewardData(reward.RoomKey, reward.Progress));

    /// <summary>The paid story that the story list has yet to tick off, or empty.</summary>
    public string JustFinishedStoryKey => _justFinishedStory.Value;

    /// <summary>Set by the replay scene for the home that follows it. Never saved.</summary>
    public bool NeedOpenStoryListWindow { get; set; }

    private static StoryConditionMasterData Stories => MasterDataAccessor.StoryConditionMaster;

    public int GetStoryProgress(string storyKey) => _storyProgress.GetOrLoad(storyKey)?.Progress ?? 0;

    public bool IsStoryFinished(string storyKey) => _storyProgress.GetOrLoad(storyKey)?.IsFinished ?? false;

    public bool IsStoryOpened(string storyKey) => Stories.GetInfo(storyKey) is { } story && IsStoryOpened(story);

    public static bool IsStoryOpened(StoryConditionMasterInfo story) =>
        story.OpenConditionStoryKeys.All(UserDataAccessorManager.StoryProgressDataAccessor.IsStoryFinished);

    /// <summary>Counts one step as paid. The caller spends the stars.</summary>
    public void AddStoryProgress(string storyKey) => SaveFileCache.SaveTogether(() =>
    {
        var progress = _storyProgress.GetOrCreate(storyKey);
        progress.AddProgress();
        _justFinishedStory.Update(progress.IsFinished ? storyKey : "");
    });

    public void FinishStory(string storyKey) => SaveFileCache.SaveTogether(() =>
    {
        _storyProgress.GetOrCreate(storyKey).Finish();
        if (Stories.GetInfo(storyKey) is { } story)
        {
            _justFinishedStory.Update(IsFree(story) ? "" : storyKey);
        }
    });

    public void ClearJustFinishedStory() => _justFinishedStory.Update("");

    /// <summary>What stars can buy now. Nothing, as long as the room's free story has not been played.</summary>
    public IReadOnlyList<StoryConditionMasterInfo> GetCurrentDisplayingStories()
    {
        if (FindFirstUnfinishedStory() is not { RoomKey: not "" and var roomKey })
        {
            return [];
        }

        var stories = Stories.GetConditions(roomKey);
        if (stories.FirstOrDefault(IsFree) is { } free && !IsStoryFinished(free.StoryKey))
        {
            return [];
        }

        return [.. stories.Where(story => IsPaid(story) && !IsStoryFinished(story.StoryKey) && IsStoryOpened(story))];
    }

    public bool HasPlayableStory() => GetCurrentDisplayingStories().Any(
        story => UserDataAccessorManager.CurrencyDataAccessor.CanConsume(CurrencyType.StoryCostStar, CalcStoryCost(story)));

    /// <summary>The free story that is to be played before anything else in its room.</summary>
    public StoryConditionMasterInfo? GetUnconditionalStoryKeyNotRead() =>
        FindFirstUnfinishedStory() is { } next && IsRoomPlayable(MasterDataAccessor.RoomMaster.GetInfo(next.RoomKey))
            ? Stories.GetConditions(next.RoomKey).FirstOrDefault(story => IsFree(story) && !IsStoryFinished(story.StoryKey))
            : null;

    /// <summary>From 0 to 1. Free stories do not count.</summary>
    public float CalcRoomProgress(string roomKey)
    {
        var paid = Stories.GetConditions(roomKey).Where(IsPaid).ToList();
        return paid.Count == 0 ? 0f : (float)paid.Count(story => IsStoryFinished(story.StoryKey)) / paid.Count;
    }

    public bool IsAllRoomStoriesCleared(string roomKey) =>
        Stories.GetConditions(roomKey).All(story => IsStoryFinished(story.StoryKey));

    public bool IsReceivedReward(string roomKey, int progress) => _rewardFlags.GetOrLoad((roomKey, progress))?.Value ?? false;

    public bool IsReceivedReward(StoryRewardMasterInfo reward) => IsReceivedReward(reward.RoomKey, reward.Progress);

    public bool IsReceivedAllReward(string roomKey) =>
        MasterDataAccessor.StoryRewardMaster.GetRewards(roomKey).All(IsReceivedReward);

    public void AddRewardFlag(StoryRewardMasterInfo reward) =>
        SaveFileCache.SaveTogether(() => _rewardFlags.GetOrCreate((reward.RoomKey, reward.Progress)).SetState(true));

    private StoryConditionMasterInfo? FindFirstUnfinishedStory() =>
        Stories.InfoList.FirstOrDefault(story => !IsStoryFinished(story.StoryKey));

    private bool IsFree(StoryConditionMasterInfo story) => CalcStoryCost(story) == 0;

    private bool IsPaid(StoryConditionMasterInfo story) => CalcStoryCost(story) > 0;
}
