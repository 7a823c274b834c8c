namespace Brindlecourt;

/// <summary>Puts a figure on one of its places in the room, or takes it away.</summary>
public sealed class StoryRoomCharacterCommand(StoryCommandSource source) : StorySpecialCommand
{
    public const string CommandTag = "room_character";

    public string CharacterKey { get; } = source.ReadName(CommandTag);

    public string BodyAnimationName { get; } = source.ReadText("animation");

    public string FaceName { get; } = source.ReadText("face");

    public string PositionKey { get; } = source.ReadText("position");

    public bool Hide { get; } = source.ReadFlag("hide", false);
}
