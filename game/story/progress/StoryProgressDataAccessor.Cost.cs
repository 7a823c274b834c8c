namespace Brindlecourt;

// A story has a price for each cost group. When a trial of prices ends, players who paid more than the default get the difference.
public sealed partial class StoryProgressDataAccessor
{
    private const int COST_WITHOUT_PRICE = 1000;

    private readonly UserDataObject<int> _costGroup = new(UserDataKey.STORY_COST_GROUP, 0);
    private readonly UserDataObject<string> _costCompensationStory = new(UserDataKey.STORY_COST_COMPENSATION_STORY_KEY, "");

    public int StoryCostGroup => _costGroup.Value;

    /// <summary>For a player who has just registered.</summary>
    public void InitializeCostGroup(int userId) => UpdateStoryCostGroup(
        userId % 10 >= MasterDataAccessor.ConstMasterData.GetConstInt("story_cost_group_a_user_id", 0) ? 1 : 0);

    public void UpdateStoryCostGroup(int group) => _costGroup.Update(group);

    public void UpdateStoryCostGroupToDefault() => SaveFileCache.SaveTogether(() =>
    {
        UpdateStoryCostGroup(MasterDataAccessor.ConstMasterData.GetConstInt("story_cost_group_default", 0));
        UpdateStoryCostCompensationStory();
    });

    /// <summary>Notes up to which story nothing is owed any more.</summary>
    public void UpdateStoryCostCompensationStory() => _costCompensationStory.Update(
        Stories.InfoList.Select(story => story.StoryKey).TakeWhile(IsStoryFinished).LastOrDefault(""));

    /// <summary>Stars for one step.</summary>
    public int CalcStoryCost(StoryConditionMasterInfo storyMaster) => CalcStoryCost(storyMaster, StoryCostGroup);

    public static int CalcStoryCost(StoryConditionMasterInfo storyMaster, int costGroupId) =>
        costGroupId >= 0 && costGroupId < storyMaster.Costs.Count
            ? storyMaster.Costs[costGroupId]
            : storyMaster.Costs.FirstOrDefault(COST_WITHOUT_PRICE);

    /// <summary>The stars that the player would have saved in the other group. May be negative.</summary>
    public int CalcStoryCostCompensation(int targetGroup)
    {
        var recorded = _costCompensationStory.Value;
        var stories = recorded == "" ? Stories.InfoList : Stories.InfoList.SkipWhile(story => story.StoryKey != recorded).Skip(1);
        return stories.Sum(story => Math.Min(GetStoryProgress(story.StoryKey), story.TotalSteps)
            * (CalcStoryCost(story) - CalcStoryCost(story, targetGroup)));
    }
}
