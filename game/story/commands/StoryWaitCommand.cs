namespace Brindlecourt;

/// <summary>A pause of so many seconds.</summary>
public sealed class StoryWaitCommand(StoryCommandSource source) : StoryFlowCommand
{
    public const string CommandTag = "wait";

    public float Duration { get; } =
        Math.Max(0f, source.ReadAll(CommandTag).Select(source.ToNumber).OfType<float>().LastOrDefault());
}
