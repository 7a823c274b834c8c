namespace Brindlecourt;

/// <summary>Shakes the room and the figures. The story does not wait for it.</summary>
public sealed class StoryShakeCommand(StoryCommandSource source) : StoryEffectCommand
{
    public const string CommandTag = "shake";

    public float Duration { get; } = source.ReadNumber(CommandTag, 1f);

    /// <summary>In design pixels.</summary>
    public float Strength { get; } = source.ReadNumber("strength", 20f);

    /// <summary>Jolts in a second.</summary>
    public int Vibrato { get; } = (int)source.ReadNumber("vibrato", 30f);

    public bool ContainBackground { get; } = source.ReadFlag("background", false);

    public bool ContainRoom { get; } = source.ReadFlag("room", true);

    public bool ContainLeftCharacter { get; } = source.ReadFlag("left_character", true);

    public bool ContainRightCharacter { get; } = source.ReadFlag("right_character", true);

    public bool ContainCenterCharacter { get; } = source.ReadFlag("center_character", true);
}
