using System.Text;

namespace Brindlecourt;

/// <summary>A piece of a page: words, a rich-text tag, or a command in brackets.</summary>
public interface IStoryCommand
{
    /// <summary>When the page is loaded.</summary>
    void OnPreProcessed(StoryCommandArgument arg)
    {
    }

    /// <summary>At each tick while it is first in the queue.</summary>
    StoryProcessFlag OnProcessed(StoryCommandArgument arg);

    /// <summary>After each tick that has left it in the queue. What it writes is shown, but not kept.</summary>
    void OnPostProcessed(StoryCommandArgument arg)
    {
    }

    /// <summary>When a tap completes the page.</summary>
    StoryProcessFlag OnSkipToPageEnd(StoryCommandArgument arg);

    /// <summary>When the skip button runs through the rest of the story.</summary>
    StoryProcessFlag OnSkipAll(StoryCommandArgument arg);
}

/// <param name="Builder">The text of the page so far.</param>
public readonly record struct StoryCommandArgument(StringBuilder Builder, StoryMessageBroker MessageBroker);
