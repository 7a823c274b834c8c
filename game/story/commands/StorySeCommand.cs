namespace Brindlecourt;

/// <summary>A sound effect.</summary>
public sealed class StorySeCommand(StoryCommandSource source) : StoryEffectCommand
{
    public const string CommandTag = "se";

    public string SeName { get; } = source.ReadName(CommandTag);

    public float Volume { get; } = source.ReadNumber("volume", 1f);

    public float Pitch { get; } = source.ReadNumber("pitch", 1f);
}
