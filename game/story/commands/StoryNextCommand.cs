namespace Brindlecourt;

/// <summary>Turns the page without a tap.</summary>
public sealed class StoryNextCommand : StoryFlowCommand
{
    public const string CommandTag = "next";
}
