namespace Brindlecourt;

/// <summary>Hands taps beside the picture menu on to the room.</summary>
public sealed class RoomCaptureSelectTouchArea : TapArea
{
    public Action<PointerEvent>? OnClicked { get; set; }

    protected override void OnTapped(PointerEvent e) => OnClicked?.Invoke(e);
}
