namespace Brindlecourt;

/// <summary>Makes, animates or deletes a thing that no room holds, and waits for it.</summary>
public sealed class StoryObjectCommand(StoryCommandSource source) : StorySpecialCommand
{
    public const string CommandTag = "object";

    public string ObjectId { get; } = source.ReadName(CommandTag);

    public string AssetName { get; } = source.ReadText("asset");

    public string AnimationName { get; } = source.ReadText("animation");

    /// <summary>The key alone decides, whatever its value.</summary>
    public bool Delete { get; } = source.ReadAll("delete").Any();

    public override StoryProcessFlag OnProcessed(StoryCommandArgument arg) => Publish(arg, StoryProcessFlag.BreakOnFinished);
}
