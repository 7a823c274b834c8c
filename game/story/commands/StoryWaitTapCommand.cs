namespace Brindlecourt;

/// <summary>Waits for a tap in the middle of a page.</summary>
public sealed class StoryWaitTapCommand : StoryFlowCommand
{
    public const string CommandTag = "wait_tap";
}
