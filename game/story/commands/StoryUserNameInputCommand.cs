namespace Brindlecourt;

/// <summary>Asks for the player's name at the next tap. Not even the skip button gets past the question.</summary>
public sealed class StoryUserNameInputCommand : StorySpecialCommand
{
    public const string CommandTag = "user_name_input";

    public bool IsOpenImmediate { get; private set; }

    public override StoryProcessFlag OnProcessed(StoryCommandArgument arg) => Publish(arg, StoryProcessFlag.BreakOnFinished);

    public override StoryProcessFlag OnSkipAll(StoryCommandArgument arg)
    {
        IsOpenImmediate = true;
        return Publish(arg, StoryProcessFlag.ReturnOnFinished);
    }
}
