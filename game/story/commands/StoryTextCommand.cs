namespace Brindlecourt;

/// <summary>Words, typed one letter at each tick.</summary>
public sealed class StoryTextCommand(string text) : IStoryCommand
{
    private int _processedIndex;

    public string Text { get; } = text;

    public StoryProcessFlag OnProcessed(StoryCommandArgument arg)
    {
        if (_processedIndex < Text.Length)
        {
            arg.Builder.Append(Text[_processedIndex++]);
        }

        return _processedIndex < Text.Length ? StoryProcessFlag.Processing : StoryProcessFlag.Finished;
    }

    public StoryProcessFlag OnSkipToPageEnd(StoryCommandArgument arg)
    {
        arg.Builder.Append(Text.AsSpan(_processedIndex));
        return StoryProcessFlag.Finished;
    }

    public StoryProcessFlag OnSkipAll(StoryCommandArgument arg) => OnSkipToPageEnd(arg);
}
