namespace Brindlecourt;

/// <summary>Fills its area with a camera's frame, unstretched, and mirrored for a camera that looks at the player.</summary>
public sealed class RoomDeviceCameraRenderer : Visual
{
    private CameraFrame? _frame;
    private bool _flipX;

    public void UpdateCameraImage(CameraFrame? frame, CameraDevice device) => (_frame, _flipX) = (frame, device.IsFrontFacing);

    protected override void Draw(Painter painter)
    {
        if (_frame is var (view, share, shift))
        {
            var area = Object.Area!.Rectangle;
            var size = view.Size / share * MathF.Max(area.Width / view.Size.X, area.Height / view.Size.Y) * new Vector2(_flipX ? -1f : 1f, 1f);

            // What lies outside of the frame is also outside of the screen.
            var middle = area.Center - (size * shift);
            painter.DrawSprite(view, Rect.Between(middle - (size / 2f), middle + (size / 2f)), Color);
        }
    }
}
