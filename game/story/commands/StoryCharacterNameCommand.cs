namespace Brindlecourt;

/// <summary>Gives a figure another name on its plate, from the start of this page to the end of the story.</summary>
public sealed class StoryCharacterNameCommand(StoryCommandSource source) : StoryEffectCommand
{
    public const string CommandTag = "character_name";

    public string TargetCharacterKey { get; } = source.ReadName(CommandTag);

    public string OverrideName { get; } = source.ReadText("name");

    /// <summary>False gives the figure its own name back.</summary>
    public bool IsOverridden { get; } = source.ReadFlag("override", true);

    public override void OnPreProcessed(StoryCommandArgument arg) => Publish(arg);

    public override StoryProcessFlag OnProcessed(StoryCommandArgument arg) => StoryProcessFlag.Finished;
}
