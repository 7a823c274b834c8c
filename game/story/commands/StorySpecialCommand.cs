namespace Brindlecourt;

/// <summary>
/// A command in brackets. It does nothing itself: it is published, and the story player reacts. Unless it says otherwise, neither
/// a tap nor the skip button gets past it.
/// </summary>
public abstract class StorySpecialCommand : IStoryCommand
{
    public virtual void OnPreProcessed(StoryCommandArgument arg)
    {
    }

    public virtual StoryProcessFlag OnProcessed(StoryCommandArgument arg) => Publish(arg);

    public virtual StoryProcessFlag OnSkipToPageEnd(StoryCommandArgument arg) => StoryProcessFlag.Processing;

    public virtual StoryProcessFlag OnSkipAll(StoryCommandArgument arg) => StoryProcessFlag.Processing;

    protected StoryProcessFlag Publish(StoryCommandArgument arg, StoryProcessFlag afterwards = default)
    {
        arg.MessageBroker.Publish(this);
        return StoryProcessFlag.Finished | afterwards;
    }
}
