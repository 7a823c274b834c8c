namespace Brindlecourt;

/// <summary>Takes the left or the right figure away at once, without its exit.</summary>
public sealed class StoryCharacterRemoveCommand(StoryCommandSource source) : StoryEffectCommand
{
    public const string CommandTag = "character_remove";

    public TargetCharacter MoveCharacter { get; } =
        source.IsFirstOf(source.ReadName(CommandTag, "left"), "right", "left") ? TargetCharacter.Right : TargetCharacter.Left;
}
