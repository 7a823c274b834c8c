namespace Brindlecourt;

/// <summary>The flight into a window and out of it, while the room itself stands in that window.</summary>
public sealed class MansionTransition : Behaviour
{
    [FromTemplate] private PanZoomBackground _zoomBackground = null!;

    private RoomAssetView? _room;

    /// <summary>A wide room fills the screen before its window has passed by on both sides, and waits behind it for the rest of the flight.</summary>
    protected override void OnLayout()
    {
        if (_room is { IsAlive: true })
        {
            _room.Object.LocalScale = new Vector2(MathF.Min(1f, _zoomBackground.Camera.HalfHeight / _zoomBackground.MinZoomSize));
        }
    }

    public void ZoomIn(RoomAssetView focusedRoom, MansionFloorRoom room, float zoomDuration, Action onFinished)
    {
        PlaceRoom(focusedRoom, room);
        _zoomBackground.StartZoomAndCentering(room.RoomCenter, _zoomBackground.NearestZoomSize, zoomDuration, () =>
        {
            _room = null;
            focusedRoom.Object.LocalScale = Vector2.One;
            onFinished();
        });
    }

    /// <summary>Ends on the middle axis of the house, at the height of the window.</summary>
    public void ZoomOut(RoomAssetView focusedRoom, MansionFloorRoom room, float zoomDuration, Action onFinished)
    {
        PlaceRoom(focusedRoom, room);
        _zoomBackground.SetZoomAndCenter(room.RoomCenter, _zoomBackground.NearestZoomSize);
        _zoomBackground.StartZoomAndCentering(room.RoomCenter with { X = 0f }, _zoomBackground.MaxZoomSize, zoomDuration, onFinished);
    }

    private void PlaceRoom(RoomAssetView focusedRoom, MansionFloorRoom room)
    {
        _room = focusedRoom;
        focusedRoom.Object.Position = room.RoomCenter;
    }
}
