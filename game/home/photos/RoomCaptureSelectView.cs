namespace Brindlecourt;

/// <summary>The three buttons of the picture menu.</summary>
public sealed class RoomCaptureSelectView : WindowView
{
    [FromTemplate] private Button _captureButton = null!;
    [FromTemplate] private Button _cameraButton = null!;
    [FromTemplate] private Button _closeButton = null!;

    public Action? OnClickedCaptureButton { get; set; }

    public Action? OnClickedCameraButton { get; set; }

    public Action? OnClickedCloseButton { get; set; }

    protected override void OnCreate()
    {
        _captureButton.AddSafeClickEvent(() => OnClickedCaptureButton?.Invoke());
        _cameraButton.AddSafeClickEvent(() => OnClickedCameraButton?.Invoke());
        _closeButton.AddSafeClickEvent(() => OnClickedCloseButton?.Invoke());
    }
}
