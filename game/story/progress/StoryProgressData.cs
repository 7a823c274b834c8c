namespace Brindlecourt;

/// <summary>How many steps of a story are paid.</summary>
public sealed class StoryProgressData(string storyKey) : UserDataObject<int>(GetSaveKey(storyKey), 0)
{
    private readonly int _totalSteps = MasterDataAccessor.StoryConditionMaster.GetInfo(storyKey)?.TotalSteps ?? 1;

    public int Progress => Value;

    public bool IsFinished => Value >= _totalSteps;

    public static string GetSaveKey(string storyKey) => $"{UserDataKey.STORY_PROGRESS}_{storyKey}";

    public void AddProgress() => Update(Value + 1);

    public void Finish() => Update(Math.Max(1, _totalSteps));
}
