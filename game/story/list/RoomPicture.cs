namespace Brindlecourt;

/// <summary>A room as it stands now.</summary>
/// <param name="Photograph">All of the room's width, with its middle in the middle.</param>
/// <param name="Outlines">Around things that are in the room or will be, in design pixels from its middle.</param>
public sealed record RoomPicture(Texture Photograph, IReadOnlyList<Vector2[]> Outlines);
