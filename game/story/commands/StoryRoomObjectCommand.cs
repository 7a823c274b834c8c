namespace Brindlecourt;

/// <summary>Steps aside while the room changes as the story's row says.</summary>
public sealed class StoryRoomObjectCommand : StorySpecialCommand
{
    public const string CommandTag = "room_object";
}
