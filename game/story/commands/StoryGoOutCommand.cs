namespace Brindlecourt;

/// <summary>Leaves the room for the view of the whole mansion.</summary>
public sealed class StoryGoOutCommand : StorySpecialCommand
{
    public const string CommandTag = "go_out";
}
