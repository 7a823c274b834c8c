namespace Brindlecourt;

/// <summary>What a story of another room leaves in this one. It is no furniture: it has one look, and does not answer a tap.</summary>
public sealed class RoomKeepsake : Behaviour
{
    [field: FromTemplate] public string StoryKey { get; private set; } = "";
}
