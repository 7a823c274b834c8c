namespace Brindlecourt;

/// <summary>Cuts the body of a page into its words, tags and commands. content/stories/README.md describes the language.</summary>
public static class StoryCommandParser
{
    private const char SPECIAL_BEGIN_TAG = '[';
    private const char SPECIAL_END_TAG = ']';
    private const char RICH_TEXT_BEGIN_TAG = '<';
    private const char RICH_TEXT_END_TAG = '>';

    public static List<IStoryCommand> Parse(string inputText) => Parse(inputText, StoryCommandFactory.CreateCommand);

    /// <param name="createCommand">Makes the command of what stands in brackets.</param>
    public static List<IStoryCommand> Parse(string inputText, Func<StoryCommandSource, IStoryCommand> createCommand)
    {
        var commands = new List<IStoryCommand>();
        for (var rest = inputText; rest != "";)
        {
            var end = rest[0] switch
            {
                RICH_TEXT_BEGIN_TAG => rest.IndexOf(RICH_TEXT_END_TAG) + 1,
                SPECIAL_BEGIN_TAG => rest.IndexOf(SPECIAL_END_TAG) + 1,
                _ => rest.IndexOfAny([RICH_TEXT_BEGIN_TAG, SPECIAL_BEGIN_TAG]),
            };

            // What is never closed takes the rest of the page.
            var element = end > 0 ? rest[..end] : rest;
            rest = rest[element.Length..];
            commands.Add(element[0] switch
            {
                RICH_TEXT_BEGIN_TAG => new StoryTextTagCommand(element),
                SPECIAL_BEGIN_TAG => createCommand(ParseSpecialCommandSource(element[1..].TrimEnd(SPECIAL_END_TAG))),
                _ => new StoryTextCommand(element),
            });
        }

        return commands;
    }

    private static StoryCommandSource ParseSpecialCommandSource(string text)
    {
        var pairs = text.Split(',')
            .Select(piece => piece.Split('='))
            .Select(parts => (Key: parts[0].Trim(), Value: parts.ElementAtOrDefault(1) ?? ""))
            .ToList();
        var source = new StoryCommandSource(pairs[0].Key, pairs[0].Value);
        foreach (var (key, value) in pairs.Skip(1))
        {
            source.AddParameter(key, value);
        }

        return source;
    }
}
