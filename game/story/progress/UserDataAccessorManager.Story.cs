namespace Brindlecourt;

/// <summary>What is kept of the story.</summary>
public static partial class UserDataAccessorManager
{
    public static StoryProgressDataAccessor StoryProgressDataAccessor => GetOrLoad<StoryProgressDataAccessor>();
}
