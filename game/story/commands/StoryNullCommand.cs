namespace Brindlecourt;

/// <summary>Stands for a command that nobody knows, and never holds up the story.</summary>
public sealed class StoryNullCommand : StoryEffectCommand
{
    public override StoryProcessFlag OnProcessed(StoryCommandArgument arg) => StoryProcessFlag.Finished;
}
