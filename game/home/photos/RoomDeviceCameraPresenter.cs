namespace Brindlecourt;

/// <summary>Lets the player move the figures, make them larger or smaller and let them speak, and takes the picture.</summary>
public sealed class RoomDeviceCameraPresenter : WindowPresenter
{
    [FromTemplate] private RoomDeviceCameraView _view = null!;
    [FromTemplate] private RoomDeviceCamera _deviceCamera = null!;
    [FromTemplate] private RoomDeviceCameraCharacter _characterTemplate = null!;
    [FromTemplate] private SceneObject _characterRoot = null!;
    [FromTemplate] private RoomDeviceCameraTouchArea _touchArea = null!;
    [FromTemplate] private Canvas _canvas = null!;
    [FromTemplate] private RoomCaptureForShare _captureTemplate = null!;

    private readonly List<RoomDeviceCameraCharacter> _characters = [];
    private RoomDeviceCameraCharacter? _draggingCharacter;
    private RoomDeviceCameraCharacter? _pinchingCharacter;

    public Action<Texture?>? OnCaptured { get; set; }

    public Action? OnClosed { get; set; }

    protected override void OnCreate()
    {
        _view.OnClickClose = OnClickedClose;
        _view.OnClickBack = OnBack;
        _view.OnClickCapture = OnCapture;
        _view.OnClickChangeCamera = _deviceCamera.ChangeNextCamera;
        _touchArea.OnClicked = e => IntersectedCharacter(e.Position)?.ShowPopup();
        _touchArea.OnDragStarted = e => _draggingCharacter = IntersectedCharacter(e.PressPosition);
        _touchArea.OnDragged = OnDragged;
        _touchArea.OnPinched = (center, scale) => (_pinchingCharacter ??= IntersectedCharacter(center))?.UpdateScale(scale);
        _touchArea.OnAllPointerUp = () => _draggingCharacter = _pinchingCharacter = null;
    }

    public void AddCharacter(CharacterAssetInfo characterInfo)
    {
        var character = _characterTemplate.Object.Copy(_characterRoot).Get<RoomDeviceCameraCharacter>()!;
        character.Initialize(characterInfo, _canvas.SortingOrder);
        _characters.Add(character);
    }

    public void Show(IReadOnlyList<CameraDevice> cameraDevices)
    {
        _deviceCamera.InitializeDevice(cameraDevices);
        _view.UpdateSortingOrder(_canvas.SortingOrder);
        _view.UpdateChangeCameraButton(_deviceCamera.CameraCount > 1);
    }

    public override void OnBack() => RemoveFromStack();

    /// <summary>They lie above the cover that keeps taps from a closing window.</summary>
    public override void OnBeforePoppedFromStack() => _view.HideUi();

    private void OnClickedClose()
    {
        RemoveFromStack();
        OnClosed?.Invoke();
    }

    private void OnCapture()
    {
        _view.HideUi();
        PlatformUtility.PlayCameraShutterSound();
        var capture = _captureTemplate.Object.Copy().Get<RoomCaptureForShare>()!;
        var photograph = capture.Capture(_canvas);
        capture.Object.Destroy();
        RemoveFromStack();
        OnCaptured?.Invoke(photograph);
    }

    private void OnDragged(PointerEvent e) => _draggingCharacter?.UpdatePosition(
        _draggingCharacter.Object.Position + e.WorldPosition - Camera.ScreenToWorld(null, e.Position - e.Delta));

    /// <summary>The figure that stands lowest is in front.</summary>
    private RoomDeviceCameraCharacter? IntersectedCharacter(Vector2 screenPos) =>
        _characters.Where(character => character.IsIntersect(screenPos)).MinBy(character => character.Object.Position.Y);
}
