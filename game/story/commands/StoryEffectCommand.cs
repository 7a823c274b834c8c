namespace Brindlecourt;

/// <summary>A command that only goes with the words. A tap or the skip button that passes it drops it.</summary>
public abstract class StoryEffectCommand : StorySpecialCommand
{
    public override StoryProcessFlag OnSkipToPageEnd(StoryCommandArgument arg) => StoryProcessFlag.Finished;

    public override StoryProcessFlag OnSkipAll(StoryCommandArgument arg) => StoryProcessFlag.Finished;
}
