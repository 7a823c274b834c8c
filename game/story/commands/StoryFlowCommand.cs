namespace Brindlecourt;

/// <summary>A command that says when and where the story goes on. A tap stops before it; the skip button drops it.</summary>
public abstract class StoryFlowCommand : StorySpecialCommand
{
    public override StoryProcessFlag OnProcessed(StoryCommandArgument arg) => Publish(arg, StoryProcessFlag.BreakOnFinished);

    public override StoryProcessFlag OnSkipAll(StoryCommandArgument arg) => StoryProcessFlag.Finished;
}
