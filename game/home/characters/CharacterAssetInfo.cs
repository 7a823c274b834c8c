namespace Brindlecourt;

/// <summary>A figure of the room as it stands at one moment, for the camera window to show a copy of it.</summary>
/// <param name="AnimationTracks">By track; an empty name where nothing plays.</param>
/// <param name="CollisionRect">In the world.</param>
/// <param name="PopupOffset">From the figure's place to its bubble, in units of the world.</param>
public sealed record CharacterAssetInfo(
    Figure Asset,
    IReadOnlyList<string> Texts,
    Vector2 Position,
    bool IsFlipped,
    IReadOnlyList<string> AnimationTracks,
    Rect CollisionRect,
    Vector2 PopupOffset)
{
    public static CharacterAssetInfo FromRoomCharacter(RoomCharacter character)
    {
        var skeleton = character.Skeleton;
        return new CharacterAssetInfo(
            skeleton.Figure!,
            [.. (character.PositionMaster?.Texts ?? []).Select(StringMasterData.ReplaceUserName)],
            character.Object.Position,
            character.IsFlipped,
            [.. Enumerable.Range(0, skeleton.TrackCount).Select(track => skeleton.GetCurrent(track)?.Animation.Name ?? "")],
            character.Get<BoxCollider>()?.Bounds ?? default,
            character.PopupOffset);
    }
}
