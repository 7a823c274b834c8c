namespace Brindlecourt;

/// <summary>Shows another room behind the story.</summary>
public sealed class StoryGotoRoomCommand(StoryCommandSource source) : StorySpecialCommand
{
    public const string CommandTag = "goto";

    public string RoomKey { get; } = source.ReadName(CommandTag);
}
