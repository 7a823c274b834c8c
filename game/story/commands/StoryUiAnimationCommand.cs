namespace Brindlecourt;

/// <summary>Plays an animation of the story window itself, and waits for it.</summary>
public sealed class StoryUiAnimationCommand(StoryCommandSource source) : StorySpecialCommand
{
    public const string CommandTag = "ui_animation";

    public string AnimationName { get; } = source.ReadName(CommandTag, "In");
}
