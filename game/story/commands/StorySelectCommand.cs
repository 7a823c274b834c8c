namespace Brindlecourt;

/// <summary>A choice, offered at the next tap.</summary>
public sealed class StorySelectCommand : StoryFlowCommand
{
    public const string CommandTag = "select";

    public StorySelectCommand(StoryCommandSource source)
    {
        var texts = source.Read(IsText);
        var jumps = source.Read(key => !IsText(key) && key.Contains("jump", StringComparison.Ordinal));
        Selections = [.. texts.Zip(jumps, (text, jump) => new StorySelection(text.Value, jump.Value))];
    }

    public IReadOnlyList<StorySelection> Selections { get; }

    private static bool IsText(string key) => key.Contains("text", StringComparison.Ordinal);
}

/// <param name="JumpTargetKey">The page with which the story goes on.</param>
public sealed record StorySelection(string TextKey, string JumpTargetKey);
