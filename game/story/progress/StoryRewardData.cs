namespace Brindlecourt;

/// <summary>Whether the player has received what a room gives at a percentage.</summary>
public sealed class StoryRewardData(string roomKey, int progress) : FlagUserDataObject(GetSaveKey(roomKey, progress), false)
{
    public static string GetSaveKey(string roomKey, int progress) => $"{UserDataKey.STORY_REWARD}_{roomKey}_{progress}";
}
