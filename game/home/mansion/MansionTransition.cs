namespace Brindlecourt;

/// <summary>The flight into a window and out of it, while the room itself stands in that window.</summary>
public sealed class MansionTransition : Behaviour
{
    [FromTemplate] private PanZoomBackground _zoomBackground = null!;
    [FromTemplate] private Vector2 _roomScale = Vector2.One;

    private Tween? _scaleTween;

    public Vector2 RoomScale => _roomScale;

    public void ZoomIn(RoomAssetView focusedRoom, MansionFloorRoom room, float zoomDuration, Action onFinished)
    {
        ScaleRoom(focusedRoom, _roomScale, Vector2.One, zoomDuration);
        focusedRoom.Object.Position = room.RoomCenter;
        _zoomBackground.StartZoomAndCentering(room.RoomCenter, _zoomBackground.MinZoomSize, zoomDuration, onFinished);
    }

    /// <summary>Ends on the middle axis of the house, at the height of the window.</summary>
    public void ZoomOut(RoomAssetView focusedRoom, MansionFloorRoom room, float zoomDuration, Action onFinished)
    {
        ScaleRoom(focusedRoom, Vector2.One, _roomScale, zoomDuration);
        focusedRoom.Object.Position = room.RoomCenter;
        _zoomBackground.SetZoomAndCenter(room.RoomCenter, _zoomBackground.MinZoomSize);
        _zoomBackground.StartZoomAndCentering(room.RoomCenter with { X = 0f }, _zoomBackground.MaxZoomSize, zoomDuration, onFinished);
    }

    private void ScaleRoom(RoomAssetView room, Vector2 initialScale, Vector2 targetScale, float duration)
    {
        _scaleTween?.Stop();
        room.Object.LocalScale = initialScale;
        _scaleTween = room.Object.ScaleTo(targetScale, duration).With(Curve.OutCubic);
    }
}
