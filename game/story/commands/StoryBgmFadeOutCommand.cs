namespace Brindlecourt;

/// <summary>Lets the music fade away, also when a tap or the skip button passes it.</summary>
public sealed class StoryBgmFadeOutCommand(StoryCommandSource source) : StorySpecialCommand
{
    public const string CommandTag = "bgm_fade_out";

    public float Duration { get; } = Math.Max(0f, source.ReadNumber(CommandTag, StoryConstants.BgmFadeOutDuration));

    public override StoryProcessFlag OnSkipToPageEnd(StoryCommandArgument arg) => Publish(arg);

    public override StoryProcessFlag OnSkipAll(StoryCommandArgument arg) => Publish(arg);
}
