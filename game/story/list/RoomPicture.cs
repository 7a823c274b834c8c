namespace Brindlecourt;

/// <summary>A room as it stands now.</summary>
/// <param name="Photograph">All that the screen shows of the room, whose middle is its own.</param>
/// <param name="Outlines">Around things that are in the room or will be, in design pixels from its middle.</param>
public sealed record RoomPicture(Texture Photograph, IReadOnlyList<Vector2[]> Outlines);
