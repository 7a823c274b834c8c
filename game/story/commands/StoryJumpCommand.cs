namespace Brindlecourt;

/// <summary>Goes on at once with a later page.</summary>
public sealed class StoryJumpCommand(StoryCommandSource source) : StoryFlowCommand
{
    public const string CommandTag = "jump";

    public string JumpTargetKey { get; } = source.ReadName(CommandTag);

    public override StoryProcessFlag OnProcessed(StoryCommandArgument arg) => Publish(arg, StoryProcessFlag.ReturnOnFinished);
}
