namespace Brindlecourt;

/// <summary>The player's name, typed like any other words and shown as it was written, even if it looks like a tag.</summary>
public static class StoryUserNameCommand
{
    public const string CommandTag = "user_name";

    public static StoryTextCommand CreateCommand() =>
        new(RichText.Escape(TextInputUtility.ExtractDisplayableString(UserDataAccessorManager.ProfileDataAccessor.UserName)));
}
