namespace Brindlecourt;

/// <summary>Fills its area with a camera's frame, unstretched, and mirrored for a camera that looks at the player.</summary>
public sealed class RoomDeviceCameraRenderer : Visual
{
    private Sprite? _frame;
    private bool _flipX;

    public void UpdateCameraImage(Sprite? frame, CameraDevice device) => (_frame, _flipX) = (frame, device.IsFrontFacing);

    protected override void Draw(Painter painter)
    {
        if (_frame is not null)
        {
            var area = Object.Area!.Rectangle;
            var size = _frame.Size * MathF.Max(area.Width / _frame.Size.X, area.Height / _frame.Size.Y) * new Vector2(_flipX ? -1f : 1f, 1f);
            painter.DrawSprite(_frame, Rect.Between(area.Center - (size / 2f), area.Center + (size / 2f)), Color);
        }
    }
}
