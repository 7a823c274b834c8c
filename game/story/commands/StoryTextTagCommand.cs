namespace Brindlecourt;

/// <summary>A rich-text tag. It is shown before its turn has come, so that every tag that is open is also closed.</summary>
public sealed class StoryTextTagCommand(string tag) : IStoryCommand
{
    public string Tag { get; } = tag;

    public StoryProcessFlag OnProcessed(StoryCommandArgument arg)
    {
        arg.Builder.Append(Tag);
        return StoryProcessFlag.Finished;
    }

    public void OnPostProcessed(StoryCommandArgument arg) => arg.Builder.Append(Tag);

    public StoryProcessFlag OnSkipToPageEnd(StoryCommandArgument arg) => OnProcessed(arg);

    public StoryProcessFlag OnSkipAll(StoryCommandArgument arg) => OnProcessed(arg);
}
